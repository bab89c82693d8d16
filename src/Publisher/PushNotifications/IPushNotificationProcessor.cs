namespace Marvet.PushNotifications;

/// <summary>Hands notes to the system that shows them.</summary>
public interface IPushNotificationProcessor
{
    void Initialize();

    /// <param name="onlyCancelDisplayed">Those that are still to come stay.</param>
    void CancelPendingNotifications(bool onlyCancelDisplayed);

    /// <param name="isNoLoginNotification">For a player who has been away for too long.</param>
    void SendNotification(BasePushNotificationData notification, bool isNoLoginNotification);

    void CancelNotification(BasePushNotificationData notification);
}
