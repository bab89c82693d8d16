using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>Of what the player has bought, he may choose a part.</summary>
public sealed class ChoosePaymentRewardsNotificationData : BaseNotificationData
{
    public required VOUserPayment UserPayment { get; init; }

    public override PopupPriority Priority => PopupPriority.PRIORITY_PAYMENT;
    public override WindowMode WindowMode => WindowMode.ShowOverlay;

    /// <summary>He gets nothing before he has chosen.</summary>
    public override bool MayUseCloseButton => false;

    public override bool Equals(INotificationData other) =>
        other is ChoosePaymentRewardsNotificationData same && same.UserPayment == UserPayment;
}
