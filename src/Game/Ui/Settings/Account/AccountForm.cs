using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Ui.Settings.Account;

/// <summary>Asks for something of the player's account. Its buttons read the fields; it always opens with empty ones.</summary>
public abstract class AccountForm : AbstractNotification<StandardNotificationData>
{
    protected override void ProcessData(StandardNotificationData data) => ClearFields();

    /// <summary>The popup is kept for the next time, but no password with it.</summary>
    protected override void DeInit()
    {
        base.DeInit();
        ClearFields();
    }

    private void ClearFields()
    {
        foreach (var field in Object.FindAllBelow<TextField>(hidden: true)) field.Set("");
    }
}
