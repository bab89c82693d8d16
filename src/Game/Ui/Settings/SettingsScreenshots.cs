using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Ui.Settings.Account;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>Shows the windows and popups of the settings for their pictures.</summary>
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
        new(typeof(ChangeEmailNotification)) { Place = 25, Ignored = true },
        new(typeof(ChangePasswordNotification)) { Place = 26, Ignored = true },
        new(typeof(DeleteAccountNotification)) { Place = 27, Ignored = true },
        new(typeof(GameSettingsNotification)) { Place = 28, Ignored = true },
    ];
}
