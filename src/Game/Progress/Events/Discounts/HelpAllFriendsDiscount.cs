/*
 * Lowers the price of helping all friends and leads a click to the friends window.
 */
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>On helping all friends at once.</summary>
public sealed class HelpAllFriendsDiscount : VOEventDiscount
{
    protected override DiscountKind Kind => DiscountKind.HelpAllFriends;
    protected override string IconName => "icon_category_sale";

    public override string GetDescription() => Say("help_all_friends_discount_description");

    /// <summary>
    /// The window opens only from the callback given to the Friends feature lock. It is found by
    /// its name, so renaming that class would make the click do nothing.
    /// </summary>
    public override void HandleClickAction() =>
        FeatureLocks.Enter(this, UnlockableFeature.Friends, () => OpenWindow("FriendsWindow", WindowMode.ShowBalance));
}
