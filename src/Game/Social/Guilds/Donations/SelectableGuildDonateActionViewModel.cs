/*
 * Shows one donation template with its title, price and icons, and passes a click on as the
 * operation SelectDonateAction. Setting Template is what paints it: the setter stores the value
 * and runs Refresh, which hides the object for null. The guild's level is read only then, so a new
 * level shows once Template is set again.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Something that the guild could collect for, grey until the guild's level is high enough.</summary>
public sealed class SelectableGuildDonateActionViewModel : ViewModelBehavior, ITextToolTipProvider
{
    public SceneObject Lock = null!, PriceBase = null!;
    public Text Title = null!, Price = null!, MinLevel = null!;
    public Image CurrencyIcon = null!, Icon = null!, ReuseIcon = null!;

    public IGuildDonationTemplate? Template
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    private Card SelectButton => Object.Find<Card>()!;
    private BaseToolTipTrigger ToolTipTrigger => Object.Find<BaseToolTipTrigger>()!;

    public string? ToolTipTitle => null;
    public string? ToolTipText => Template is null ? null : VOGuildDonationTemplate.GetDescriptionTranslation($"{Template.Id}");

    /// <summary>
    /// The operation is found by its name as text, so renaming the popup's method means changing it
    /// here too.
    /// </summary>
    [Operation]
    public void OnClick() => Object.Call("SelectDonateAction", Template!);

    private void Refresh()
    {
        Object.ActiveSelf = Template is not null;
        if (Template is not { } template) return;
        // Reaching the level is enough: for a MinLevel of 5, level 4 is locked and level 5 is
        // open. Without a guild the comparison with null is false, so nothing is locked.
        var locked = Services.GetService<IGuildManager>().Guild?.CurrentLevel < template.MinLevel;
        Icon.Sprite = VOGuildDonationTemplate.GetIcon($"{template.Id}");
        (SelectButton.Interactable, ToolTipTrigger.Enabled, Lock.ActiveSelf) = (!locked, !locked, locked);
        Title.Object.ActiveSelf = PriceBase.ActiveSelf = !locked;
        ReuseIcon.Object.ActiveSelf = template.Reusable;
        MinLevel.Content = $"{template.MinLevel}";
        Title.Content = Loca.Get($"{template.Id}");
        Price.Content = StringUtils.FormatNumber(template.Price);
        CurrencyIcon.Sprite = IconUtils.GetIconForCurrency(template.Currency);
    }
}
