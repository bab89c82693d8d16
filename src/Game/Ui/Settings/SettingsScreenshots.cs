using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Ui.Settings.Account;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>Shows the windows and popups of the settings for their pictures.</summary>
internal sealed class SettingsScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(InfoWindow)),
        new(typeof(NotificationsWindow)),
        new(typeof(ProfileWindow)),
        new(typeof(ScreenSettingsWindow)),
        new(typeof(SettingsWindow)),
        new(typeof(NewsletterWindow)),
        new(typeof(CreditsWindow)),
        new(typeof(ChangeEmailNotification)) { Ignored = true },
        new(typeof(ChangePasswordNotification)) { Ignored = true },
        new(typeof(DeleteAccountNotification)) { Ignored = true },
        new(typeof(GameSettingsNotification)) { Ignored = true },
    ];
}
