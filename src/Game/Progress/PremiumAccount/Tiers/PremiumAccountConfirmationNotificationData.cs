using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <summary>Asks a player whether he wants to give up his tier for another one.</summary>
public sealed class PremiumAccountConfirmationNotificationData : BaseNotificationData
{
    public required IBasePrice Price { get; init; }
    public NotificationDelegate? OnConfirm { get; init; }

    /// <summary>Their places in the order of the tiers.</summary>
    public int OldTier { get; init; }
    public int NewTier { get; init; }

    /// <summary>What he loses by it, if anything.</summary>
    public string WarningText { get; init; } = "";

    public override PopupPriority Priority => PopupPriority.PRIORITY_PAYMENT;
    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance;
}
