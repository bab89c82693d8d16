using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Economy.RewardCalendar;

/// <summary>The calendar knows all that its popup shows.</summary>
public sealed class RewardCalendarNotificationData : BaseNotificationData
{
    public override PopupFlag DefaultPopupsFlags => AdditionalFlags;
    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance;
}
