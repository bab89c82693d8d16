/*
 * Lowers the price of growing up at once for all babies alike, since Subject stays null, and a
 * click hands this discount to Nursery.Show.
 */
using Halvorn.Fennic.Progress.Events.Breeding;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>On letting a baby grow up at once.</summary>
public sealed class InstantGrowUpDiscount : VOEventDiscount
{
    protected override DiscountKind Kind => DiscountKind.InstantGrowUp;
    protected override string IconName => Icons.ACCELERATE;

    public override string GetDescription() => Say("instant_grow_up_discount_desc");

    public override void HandleClickAction() => Nursery.Show(this);
}
