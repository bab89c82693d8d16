/*
 * Lists popups for the screenshot tool, each as a step: the first pairs a popup with a function
 * that builds its data and a key, while the second runs a method that shows its popup itself.
 */
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.App.Errors;

/// <summary>Shows the popups that end a run for their pictures.</summary>
internal sealed class ErrorScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        Popup<ErrorNotification>(static () => new ErrorNotificationData
        {
            Title = Loca.Get("error_notification_title"), Content = Loca.Get("error_notification_content"), Icon = Icons.ATTENTION,
        }, "restart_game"),
        new(typeof(InvalidGameVersionNotification), OldVersion),
    ];

    /// <summary>
    /// World.Current is read when the button is pressed, not when the popup is built.
    /// </summary>
    private void OldVersion() => Show<InvalidGameVersionNotification>(
        new ErrorNotificationData { Title = SampleTitle, Content = SampleText },
        new NotificationButton(Loca.Get("alert_button_ok"), static _ => World.Current.System<Lifecycle>().Quit()));
}
