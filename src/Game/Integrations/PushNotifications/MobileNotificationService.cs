using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Settings;
using Marvet.PushNotifications;
using Marvet.Services.Interruption;

namespace Halvorn.Fennic.Integrations.PushNotifications;

/// <summary>
/// Shows the game's notes while the player does something else. On a desktop he is elsewhere as soon as he works in another window.
/// </summary>
public sealed class MobileNotificationService : PushNotificationService<PushNotificationData<PushNotificationType>>, IOnFocusListenerService
{
    protected override DateTime CurrentTimeReference => EpochTime.FromDelta(0).DateTime;

    private static ISettings Settings => ServiceLocator.GetService<ISettingsManager>().Settings;

    public void OnFocus(bool focusState, float expectedLength) => OnPause(!focusState, expectedLength);

    /// <summary>For what needs to be told only once, when the first of several things is ready.</summary>
    public void ScheduleNotificationIfEarlier(MobilePushNotificationData notification)
    {
        var known = Scheduled.OfType<MobilePushNotificationData>().FirstOrDefault(other => other.UniqueId == notification.UniqueId);
        if (known is null || known.FireTime >= notification.FireTime || known.FireTime <= CurrentTimeReference) ScheduleNotification(notification);
    }

    /// <summary>What was to be told of a park is of no use in the next run, which may have another one.</summary>
    public void Forget()
    {
        foreach (var notification in Scheduled.ToArray()) Withdraw(notification);
    }

    /// <summary>The player may have switched its kind off or on since it was planned.</summary>
    protected override bool IsWanted(PushNotificationData<PushNotificationType> notification) =>
        (notification as MobilePushNotificationData)?.Kind switch
        {
            PushNotificationType.ConstructionFinished => Settings.NotificationBuildingFinishedEnabled,
            PushNotificationType.UpgradeFinished => Settings.NotificationUpgradeFinishedEnabled,
            PushNotificationType.BreedingFinished => Settings.NotificationBreedingCompleteEnabled,
            PushNotificationType.TicketOfficeFull => Settings.NotificationTicketOfficeFullEnabled,
            PushNotificationType.TaskExpired => Settings.NotificationTaskExpiredEnabled,
            PushNotificationType.GuildContest => Settings.NotificationGuildContestsEnabled,
            PushNotificationType.EventSupplier => Settings.NotificationEventSupplierEnabled,
            PushNotificationType.PmaTime => Settings.NotificationPmaTimeEnabled,
            PushNotificationType.PmaTask => Settings.NotificationPmaTaskEnabled,
            _ => true,
        };
}
