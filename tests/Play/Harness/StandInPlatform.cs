/*
 * Takes the place of push notifications: Install registers one instance with the service locator
 * and returns it, so that a test can read what the game planned.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Integrations.PushNotifications;

namespace Halvorn.Tests.Play.Harness;

/// <summary>Keeps the one note that is planned.</summary>
internal sealed class StandInPlatform : IPushNotificationsManager
{
    /// <summary>
    /// Null before the first note and after any cancelling, whatever its type or object; otherwise
    /// the last note sent, without comparing times.
    /// </summary>
    public MobilePushNotificationData? Note { get; private set; }

    public static StandInPlatform Install()
    {
        var platform = new StandInPlatform();
        ServiceLocator.RegisterSingleton<IPushNotificationsManager, StandInPlatform>(singleton: platform);
        return platform;
    }

    public bool MaySendNotifications() => true;

    public void SendNotification(MobilePushNotificationData data) => Note = data;

    public void SendNotificationIfEarlier(MobilePushNotificationData data) => Note = data;

    public void CancelNotification(PushNotificationType type, MongoId? objectId) => Note = null;

    public IReadOnlyList<VOPushNotificationTemplate> GetTemplatesById(string id) => [new("move_entity", "move_entity", null)];
}
