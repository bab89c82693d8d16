namespace Marvet.PushNotifications;

/// <summary>A service of the publisher that has notes for the player.</summary>
public interface IPushNotificationService
{
    event Action<BasePushNotificationData>? EventScheduleNotification;
    event Action<int>? EventUnscheduleNotification;

    /// <summary>The player is about to leave: now is the time to schedule.</summary>
    void OnScheduleNotifications();
}
