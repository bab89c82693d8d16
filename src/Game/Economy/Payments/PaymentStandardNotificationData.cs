using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>Asks whether the player wants to pay. It comes next, with the balances in sight.</summary>
public class PaymentStandardNotificationData() : StandardNotificationData(true)
{
    public override PopupPriority Priority => PopupPriority.PRIORITY_PAYMENT;
    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance;
}
