using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <summary>Asks a player whether he wants a tier that he hasn't got.</summary>
public sealed class PremiumAccountConfirmationNotificationData : BaseNotificationData
{
    public required IBasePrice Price { get; init; }
    public NotificationDelegate? OnConfirm { get; init; }

    /// <summary>The place in the order of the tiers of the one that he gives up for it, if any.</summary>
    public int? OldTier { get; init; }

    /// <summary>The place of the one that he gets.</summary>
    public int NewTier { get; init; }

    /// <summary>What he loses by it, if anything.</summary>
    public string WarningText { get; init; } = "";

    public override PopupPriority Priority => PopupPriority.PRIORITY_PAYMENT;
    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance;
}
