using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>Which present comes with the first purchase.</summary>
public sealed class FirstPaymentItemNotificationData : BaseNotificationData
{
    public required VOFirstPaymentItem Item { get; init; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
