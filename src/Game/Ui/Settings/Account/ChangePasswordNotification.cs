using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Settings.Account;

/// <summary>Asks for the account's password, and for a new one.</summary>
public class ChangePasswordNotification : AccountForm
{
    public TextField OldPassword = null!, NewPassword = null!;
}
