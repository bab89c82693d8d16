/*
 * Lowers the price of prolonging a baby's youth for all babies alike, since Subject stays null,
 * and a click hands this discount to Nursery.Show.
 */
using Halvorn.Fennic.Progress.Events.Breeding;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>On keeping a baby young.</summary>
public sealed class ExtendBabyTimeDiscount : VOEventDiscount
{
    protected override DiscountKind Kind => DiscountKind.ExtendBabyTime;
    protected override string IconName => Icons.ICON_BREEDING;

    public override string GetDescription() => Say("extend_baby_time_discount_desc");

    public override void HandleClickAction() => Nursery.Show(this);
}
