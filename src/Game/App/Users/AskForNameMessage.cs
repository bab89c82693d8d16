using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.App.Users;

/// <summary>Asks the player how others are to call him.</summary>
/// <param name="sender">Who wants to know.</param>
/// <param name="onClose">Hears whether the player has taken a name.</param>
public sealed class AskForNameMessage(object sender, Action<bool>? onClose = null)
    : ShowPopupMessage(sender, typeof(ChangeUserNameNotification), null, Question(onClose))
{
    public static StandardNotificationData Question(Action<bool>? onClose = null) => new(false)
    {
        Title = Loca.Get("popup_change_name_title"), Content = Loca.Get("popup_change_user_name_description"),
        OnClose = popup => onClose?.Invoke(popup is ChangeUserNameNotification { UserNameChanged: true }),
    };
}
