/*
 * Shows the icon that the error data name, and leaves the rest of the popup to its base class.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.App.Errors;

/// <summary>The popup for errors.</summary>
public sealed class ErrorNotification : AbstractNotification<ErrorNotificationData>
{
    public Image Icon = null!;

    protected override void ProcessData(ErrorNotificationData data) => Icon.ShowIcon(data.Icon);
}
