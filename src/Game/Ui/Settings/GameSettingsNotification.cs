using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>A few settings in a popup. Its buttons read the switches; it keeps nothing itself.</summary>
public class GameSettingsNotification : AbstractNotification<GameSettingsNotificationData>
{
    public Switch VisitorsNone = null!, VisitorsMedium = null!, VisitorsHigh = null!;
    public Switch Animations = null!, Effects = null!, BlockMiniquests = null!, BlockInvites = null!;

    protected override void ProcessData(GameSettingsNotificationData data)
    {
        BlockMiniquests.Set(data.Settings.PopupNotificationFilterLevel == NotificationFilter.NewVisitor);
        BlockInvites.Set(!data.Settings.AllowFriendRequests);
    }
}
