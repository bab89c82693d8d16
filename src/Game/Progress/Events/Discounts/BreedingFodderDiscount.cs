/*
 * Lowers the price of breeding food for all cases alike, since Subject stays null, and a click
 * hands this discount to Nursery.Show, as the two baby discounts do.
 */
using Halvorn.Fennic.Progress.Events.Breeding;
using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>On the food that helps a breeding.</summary>
public sealed class BreedingFodderDiscount : VOEventDiscount
{
    protected override DiscountKind Kind => DiscountKind.BreedingFodder;
    protected override string IconName => "icon_standard_food";

    public override string GetDescription() => Say("breeding_fodder_discount_description");

    public override void HandleClickAction() => Nursery.Show(this);
}
