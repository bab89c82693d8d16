/*
 * Lists the settings windows and popups as steps for the screenshot catalogue. Windows need only
 * their type, while popups also need a function that makes their data. The account forms share
 * sample data through Form, and the game settings popup takes the settings from the current
 * manager. Each read of Steps builds the list anew.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Integrations.Newsletter;
using Halvorn.Fennic.Ui.Popups;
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
        Form<ChangeEmailNotification>(),
        Form<ChangePasswordNotification>(),
        Form<DeleteAccountNotification>(),
        Popup<GameSettingsNotification>(
            static () => new GameSettingsNotificationData(ServiceLocator.GetService<ISettingsManager>().Settings) { Title = SampleTitle },
            "alert_button_ok"),
    ];

    /// <summary>
    /// Limited to AccountForm, because these popups can all be filled with the same title and text.
    /// </summary>
    private ScreenshotDebugWrapper Form<T>() where T : AccountForm =>
        Popup<T>(static () => new StandardNotificationData(true) { Title = SampleTitle, Content = SampleText }, "alert_button_ok");
}
