using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Settings.Account;

/// <summary>Asks for the password before an account is deleted.</summary>
public class DeleteAccountNotification : AccountForm
{
    public TextField Password = null!;
}
