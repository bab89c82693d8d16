using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Economy.PiggyBank;

/// <summary>What the popup of an opened piggy bank shows.</summary>
public sealed class PiggyBankPaymentReceivedNotificationData : BaseNotificationData
{
    /// <summary>Of diamonds.</summary>
    public int Amount { get; init; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance;
}
