namespace Marvet.PushNotifications;

/// <summary>A service whose notes are told apart by their ids: one takes the place of another with the same.</summary>
public abstract class PushNotificationService<T> : BasePushNotificationService<T> where T : BasePushNotificationData
{
    public override void ScheduleNotification(T notification)
    {
        if (Find(notification.Id) is { } former && former != notification) Withdraw(former);
        base.ScheduleNotification(notification);
    }

    public override void UnscheduleNotification(int id)
    {
        if (Find(id) is { } notification) Withdraw(notification);
    }

    private T? Find(int id) => Scheduled.FirstOrDefault(notification => notification.Id == id);
}
