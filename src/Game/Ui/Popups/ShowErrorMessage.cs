using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>Tells the player that something went wrong.</summary>
public sealed class ShowErrorMessage(object sender, string text, string? title = null) : ShowPopupMessage(
    sender, typeof(StandardNotification), [new(Loca.Get("alert_button_ok"), null)],
    new StandardNotificationData(true) { Title = title ?? Loca.Get("general_error"), Content = text, Icon = Icons.ERROR });
