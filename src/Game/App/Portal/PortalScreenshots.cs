/*
 * Opens the login popup as its single screenshot step, with RegisterNewAccount set to false, so
 * without the registration case.
 */
using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.App.Portal;

/// <summary>Shows the portal's login for its picture.</summary>
internal sealed class PortalScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
        [Popup<PortalLoginNotification>(static () => new PortalLoginNotificationData { RegisterNewAccount = false })];
}
