using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Marvet.PushNotifications;
using Marvet.Services.Core;

namespace Halvorn.Fennic.Integrations.PushNotifications;

/// <summary>Tells the game's features that the player is about to leave, so that they plan what to remind him of.</summary>
public sealed class PushNotificationNotifier : IService, IPushNotificationService
{
    // The features have a service of their own to schedule with.
    event Action<BasePushNotificationData>? IPushNotificationService.EventScheduleNotification { add { } remove { } }
    event Action<int>? IPushNotificationService.EventUnscheduleNotification { add { } remove { } }

    public void OnScheduleNotifications() =>
        ServiceLocator.GetService<IMessageBus>().Publish(new SendPushNotificationMessage(this));
}
