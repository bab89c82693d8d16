/*
 * Carries the present to its popup, and must be given one when it is created.
 */
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Economy.Promos;

/// <summary>What the popup for an invited player shows.</summary>
public sealed class RefRewardNotificationData : BaseNotificationData
{
    public required IPromoReward PromoReward { get; init; }

    /// <summary>
    /// The creator decides on the flags through AdditionalFlags.
    /// </summary>
    public override PopupFlag DefaultPopupsFlags => AdditionalFlags;
    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance;
}
