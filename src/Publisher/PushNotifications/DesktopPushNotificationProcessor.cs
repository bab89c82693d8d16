using System.Collections;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Marvet.PushNotifications;

/// <summary>Lets the desktop show each note when it is due. It knows of none before that, so they come only while the game runs.</summary>
/// <param name="service">Whose notes they are.</param>
/// <param name="timeToShow">When a note is shown: not at night.</param>
public sealed class DesktopPushNotificationProcessor(BasePushNotificationService service, Func<BasePushNotificationData, DateTime> timeToShow)
    : IPushNotificationProcessor
{
    private readonly List<(BasePushNotificationData Note, DateTime Time)> waiting = [];

    /// <summary>Notes without an id don't take each other's place on the desktop.</summary>
    private int nextUnnamed = BasePushNotificationData.NoId;

    private static DesktopNotes Desktop => World.Current.System<DesktopNotes>();

    public void Initialize() => service.StartRoutine(Watch());

    public void CancelPendingNotifications(bool onlyCancelDisplayed)
    {
        Desktop.WithdrawAll();
        if (!onlyCancelDisplayed) waiting.Clear();
    }

    public void SendNotification(BasePushNotificationData notification, bool isNoLoginNotification)
    {
        if (notification.IsSent) Forget(notification);
        waiting.Add((notification, timeToShow(notification)));
        notification.IsSent = true;
    }

    public void CancelNotification(BasePushNotificationData notification)
    {
        if (!notification.IsSent) return;
        Forget(notification);
        Desktop.Withdraw(notification.Id);
        notification.IsSent = false;
    }

    private void Forget(BasePushNotificationData notification) => waiting.RemoveAll(entry => entry.Note == notification);

    /// <summary>The game's own time stands still while the player is elsewhere.</summary>
    private IEnumerator Watch()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);
            foreach (var (note, time) in waiting.FindAll(static entry => entry.Time <= BasePushNotificationService.CurrentTime()))
            {
                Desktop.Show(note.Id == BasePushNotificationData.NoId ? nextUnnamed-- : note.Id, note.Title, note.Text);
                waiting.Remove((note, time));
                if (note.IsRepeating) waiting.Add((note, time.AddHours(note.RepeatInterval)));
            }
        }
    }
}
