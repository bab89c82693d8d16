using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>Asks the player something.</summary>
public sealed class ShowTextMessageYesNo(
    object sender, string text, string title, string icon, NotificationDelegate yesDelegate, NotificationDelegate? noDelegate = null,
    NotificationDelegate? closeDelegate = null)
    : ShowPopupMessage(
        sender, typeof(StandardNotification),
        [new(Loca.Get("alert_button_yes"), yesDelegate), new(Loca.Get("alert_button_no"), noDelegate)],
        new StandardNotificationData(false) { Title = title, Content = text, Icon = icon, OnClose = closeDelegate });
