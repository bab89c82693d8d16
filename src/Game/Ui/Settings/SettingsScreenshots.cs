using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>Shows the windows of the settings for their pictures.</summary>
internal sealed class SettingsScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(InfoWindow)) { Place = 20 },
        new(typeof(NotificationsWindow)) { Place = 21 },
        new(typeof(ProfileWindow)) { Place = 22 },
        new(typeof(ScreenSettingsWindow)) { Place = 23 },
        new(typeof(SettingsWindow)) { Place = 24 },
        new(typeof(NewsletterWindow)) { Place = 31 },
        new(typeof(CreditsWindow)) { Place = 66 },
    ];
}
