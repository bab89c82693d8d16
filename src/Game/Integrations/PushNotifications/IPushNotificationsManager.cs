using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Integrations.PushNotifications;

/// <summary>Plans notes that reach the player while he is away. Where there is no such service, there are none.</summary>
public interface IPushNotificationsManager
{
    bool MaySendNotifications();

    /// <summary>Takes the place of one of the same type about the same thing. What lies in the past isn't sent.</summary>
    void SendNotification(MobilePushNotificationData data);

    /// <summary>The same, unless there is one that comes earlier.</summary>
    void SendNotificationIfEarlier(MobilePushNotificationData data);

    void CancelNotification(PushNotificationType type, MongoId? objectId);

    /// <summary>All whose ids have this in them.</summary>
    IReadOnlyList<VOPushNotificationTemplate> GetTemplatesById(string id);
}
