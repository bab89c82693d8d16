using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>Tells the player something, with one button to go on unless there are others.</summary>
public class ShowTextMessage(
    object sender, string text, string title, string icon, IReadOnlyList<NotificationButton>? buttons = null,
    NotificationDelegate? onClose = null)
    : ShowPopupMessage(
        sender, typeof(StandardNotification), buttons ?? [new(Loca.Get("alert_button_ok"), null)],
        new StandardNotificationData(true) { Title = title, Content = text, Icon = icon, OnClose = onClose });
