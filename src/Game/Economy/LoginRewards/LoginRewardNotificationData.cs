/*
 * Carries the reward's actions to the login reward popup and sets how it appears: the two window
 * modes are joined, so overlay and balances are both asked for.
 */
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Economy.LoginRewards;

/// <summary>What the player gets for coming again.</summary>
public sealed class LoginRewardNotificationData : BaseNotificationData
{
    public required IReadOnlyList<IAction> Rewards { get; init; }

    public override PopupFlag DefaultPopupsFlags => AdditionalFlags;
    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance;
}
