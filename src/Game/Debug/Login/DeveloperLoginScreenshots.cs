/*
 * Yields a single step for the DeveloperLoginNotification popup, with a factory that makes new
 * notification data at each call.
 */
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Debug.Login;

/// <summary>Shows the testers' login for its picture.</summary>
internal sealed class DeveloperLoginScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
        [Popup<DeveloperLoginNotification>(static () => new StandardNotificationData(false))];
}
