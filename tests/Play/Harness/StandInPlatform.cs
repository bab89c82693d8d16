using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Integrations.Videos;

namespace Halvorn.Tests.Play.Harness;

/// <summary>Shows videos that are over at once, and keeps the one note that is planned.</summary>
internal sealed class StandInPlatform : IAdsManager, IBonusAdInfos, IPushNotificationsManager
{
    public bool BreaksOff { get; set; }
    public int Watched { get; private set; }
    public MobilePushNotificationData? Note { get; private set; }
    public IBonusAdInfos BonusAdInfos => this;
    public bool AdAvailable => true;

    public static StandInPlatform Install()
    {
        var platform = new StandInPlatform();
        ServiceLocator.RegisterSingleton<IAdsManager, StandInPlatform>(singleton: platform);
        ServiceLocator.RegisterSingleton<IPushNotificationsManager, StandInPlatform>(singleton: platform);
        return platform;
    }

    public bool CanShowVideoAd() => true;

    public void ShowVideoAd(Action? onSuccess, Action? onFailure) => (BreaksOff ? onFailure : onSuccess)?.Invoke();

    public void VideoWatched() => Watched++;

    public bool MaySendNotifications() => true;

    public void SendNotification(MobilePushNotificationData data) => Note = data;

    public void CancelNotification(PushNotificationType type, MongoId? objectId) => Note = null;

    public IReadOnlyList<VOPushNotificationTemplate> GetTemplatesById(string id) => [new("move_entity", "move_entity", null)];
}
