using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Settings.Account;

/// <summary>Asks for the account's new e-mail address.</summary>
public class ChangeEmailNotification : AccountForm
{
    public TextField Email = null!, Password = null!;
}
