/*
 * Shows either a discount or an animal variant in a row, and hides itself when Data has neither.
 * Setting Data runs Refresh, which picks icon and text. Only a discount reacts to a click, through
 * its own HandleClickAction.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>A row of an event's window. A click leads to where the discount can be used.</summary>
public sealed class EventDiscountViewModel : Component
{
    public Image Icon = null!;
    public Text Description = null!;

    /// <summary>None hides it.</summary>
    public EventDiscountData? Data
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    [Operation]
    public void OnClick() => Data?.EventDiscount?.HandleClickAction();

    public void Refresh()
    {
        Object.ActiveSelf = Data is { EventDiscount: not null } or { Animal: not null };
        // A discount wins if Data holds an animal as well.
        if (Data?.EventDiscount is { } discount)
        {
            Icon.ShowIcon(discount.GetIcon()?.Name, discount.GetIcon());
            Description.Content = discount.GetDescription();
        }
        else if (Data is { Animal: { } animal, Variant: { } variant })
        {
            Icon.ShowIcon(Icons.ICON_BREEDING);
            // The variant's name comes from its construction plan; without a plan or product the
            // text gets an empty name.
            var product = ServiceLocator.GetService<IConstructionManager>().GetPlanForObject($"{animal.Id}", variant.VariantId)?.ProductTemplate;
            // A RandomChance of 0 picks the "exclusive" text, any other value the "special" one.
            Description.Content = Loca.Get(
                variant.RandomChance != 0 ? "special_animal_variant_bonus" : "exclusive_animal_variant_bonus",
                "variant", product?.Translation ?? "");
        }
    }
}
