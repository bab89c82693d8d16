/*
 * Schedules test notifications from two text fields, the delay and the message. The three buttons
 * differ in icon and in how they treat the message, and all end in Send, which turns the delay
 * into a time and hands the notification to the manager.
 */
using System.Globalization;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.App;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Integrations.PushNotifications;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Plans a note for a few seconds ahead, to see how the system shows it. It comes while the game is in the background.</summary>
public sealed class PushNotificationsDebugMode : AbstractListDebugMode<string>
{
    private readonly EnsuredService<IPushNotificationsManager> manager = new();
    private string seconds = "10", message = "task_test_name";

    public override string Name => "Push Notifications";
    public override string Description => "Test PushNotifications and see the active ones";

    public override void PrintStaticContent(Sketch sketch)
    {
        seconds = sketch.NamedField("Seconds to trigger:", seconds, 100);
        message = sketch.Field(message, 300);
        if (sketch.Button("Text only")) Send("text", "Text Notification", message, icon: null);
        if (sketch.Button("Text and BigIcon")) Send("BigIcon", "Big Icon Notification", message, PushNotificationBigIcons.FullCash);
        // The message is looked up as a key first, and the character codes are converted in the
        // text that was found, not in the key.
        if (sketch.Button("Treat as loca key"))
            Send("BigIcon", "Loca Notification", PushNotificationsManager.ConvertCharacterCodes(Loca.Get(message)), PushNotificationBigIcons.FullCash);
    }

    /// <summary>
    /// Upper and lower case matter, and an empty filter lets everything through.
    /// </summary>
    protected override bool Filter(string item) => item.Contains(FilterText, StringComparison.Ordinal);

    private void Send(string kind, string title, string text, string? icon)
    {
        // The field is kept as text, so it can be empty or half typed. If it is no whole number,
        // nothing is sent or logged.
        if (!int.TryParse(seconds, CultureInfo.InvariantCulture, out var ahead)) return;
        var fireTime = EpochTime.FromDelta(ahead).DateTime;
        manager.Service!.SendNotification(new(title, text, fireTime, PushNotificationType.DebugTest, objectId: null) { LargeIconName = icon });
        Log.Info($"Scheduling {kind} Notification for {fireTime}");
    }
}
