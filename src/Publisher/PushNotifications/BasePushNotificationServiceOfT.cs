using System.Collections;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Timing;
using Marvet.Services.Core;
using Marvet.Services.Interruption;

namespace Marvet.PushNotifications;

/// <summary>
/// Keeps the notes for a player who is elsewhere. While he plays, nobody shows them; when he leaves, they are handed over in the order in
/// which they are due, and when he is back, they are withdrawn.
/// </summary>
public abstract class BasePushNotificationService<T> : BasePushNotificationService, IService, IOnPauseListenerService
    where T : BasePushNotificationData
{
    private readonly List<T> scheduled = [];
    private IPushNotificationProcessor? processor;
    private Routine? fireCheck;
    private IPushNotificationService[] listeningServices = [];

    /// <summary>The notes are with the desktop.</summary>
    private bool allNotificationsPending;

    public static event Action? EventOnNotificationsSet;
    public static event Action<T>? EventOnNotificationFired;

    /// <summary>For notes that name none.</summary>
    public string? SmallIconName { get; set; }

    /// <inheritdoc cref="SmallIconName"/>
    public string? LargeIconName { get; set; }

    /// <summary>At night the player isn't disturbed: from this hour of his day on.</summary>
    public float SleepTimeStartHours { get; set; } = 22;

    /// <summary>To this hour of the next.</summary>
    public float SleepTimeEndHours { get; set; } = 10;

    /// <summary>Seconds between two looks for notes whose time has passed; 0 for none.</summary>
    public float FireCheckRefreshDelay
    {
        get;
        set
        {
            field = value;
            if (value == 0) StopFireCheck();
            else if (processor is not null) fireCheck ??= StartRoutine(CheckNotificationFireTimes());
        }
    } = 60;

    protected IReadOnlyList<T> Scheduled => scheduled;

    protected virtual DateTime CurrentTimeReference => World.Clock.UtcNow;
    protected virtual bool UseBadgeNumber => true;

    public virtual void OnPause(bool pauseState, float expectedLength)
    {
        if (pauseState) SetAllPushNotifications(expectedLength);
        else UnsetAllPushNotifications();
    }

    public virtual void OnRegister()
    {
        processor = new DesktopPushNotificationProcessor(this, TimeToShow);
        CurrentTime = () => CurrentTimeReference;
        processor.Initialize();
        processor.CancelPendingNotifications(onlyCancelDisplayed: true);
        allNotificationsPending = false;
        if (FireCheckRefreshDelay > 0) fireCheck = StartRoutine(CheckNotificationFireTimes());
        World.System<Lifecycle>().Quitting += OnQuit;
    }

    public virtual void OnUnRegister()
    {
        StopAllRoutines();
        (EventOnNotificationsSet, EventOnNotificationFired) = (null, null);
    }

    public virtual void OnAllRegistered() { }

    public virtual void OnBeforeSceneChanged()
    {
        foreach (var service in listeningServices)
        {
            service.EventScheduleNotification -= Schedule;
            service.EventUnscheduleNotification -= UnscheduleNotification;
        }
        listeningServices = [];
    }

    public virtual void OnAfterSceneChanged()
    {
        listeningServices = [.. ServiceManager.GetServices<IPushNotificationService>()];
        foreach (var service in listeningServices)
        {
            service.EventScheduleNotification += Schedule;
            service.EventUnscheduleNotification += UnscheduleNotification;
        }
    }

    public virtual void OnSceneReady() { }

    public virtual void ScheduleNotification(T notification)
    {
        if (scheduled.Contains(notification)) return;
        scheduled.Add(notification);
        // The game goes on behind a film, also when the player has turned away meanwhile.
        if (allNotificationsPending && IsWanted(notification)) processor!.SendNotification(notification, isNoLoginNotification: false);
    }

    public virtual void UnscheduleNotification(int id) { }

    /// <summary>Asked when the player leaves. What he doesn't want then stays on the list.</summary>
    protected virtual bool IsWanted(T notification) => true;

    /// <summary>For a player who has been away for too long.</summary>
    protected virtual IEnumerable<T> CreateNoLoginNotifications() => [];

    /// <summary>Takes it off the list, and back from the desktop.</summary>
    protected void Withdraw(T notification)
    {
        scheduled.Remove(notification);
        processor?.CancelNotification(notification);
    }

    protected virtual IEnumerator CheckNotificationFireTimes()
    {
        while (true)
        {
            yield return Wait.Seconds(FireCheckRefreshDelay);
            foreach (var notification in scheduled.FindAll(entry => !entry.WasFired && entry.FireTime <= CurrentTimeReference))
            {
                notification.WasFired = true;
                EventOnNotificationFired?.Invoke(notification);
            }
        }
    }

    protected override void OnDestroy() => World.System<Lifecycle>().Quitting -= OnQuit;

    private void OnQuit()
    {
        if (processor is not null && !allNotificationsPending) SetAllPushNotifications(0);
    }

    private void Schedule(BasePushNotificationData notification)
    {
        if (notification is T known) ScheduleNotification(known);
    }

    private void StopFireCheck()
    {
        StopRoutine(fireCheck);
        fireCheck = null;
    }

    /// <param name="discardSeconds">What is due within these, the player sees himself.</param>
    private void SetAllPushNotifications(float discardSeconds)
    {
        foreach (var service in ServiceManager.GetServices<IPushNotificationService>()) service.OnScheduleNotifications();
        var discarded = CurrentTimeReference.AddSeconds(discardSeconds);
        var all = scheduled.Select(static note => (Note: note, NoLogin: false))
            .Concat(CreateNoLoginNotifications().Select(static note => (Note: note, NoLogin: true)))
            .OrderBy(static entry => entry.Note.FireTime);
        foreach (var (index, (note, noLogin)) in all.ToList().Index())
        {
            if (UseBadgeNumber) note.BadgeNumber = index + 1;
            if (!note.WasFired && note.FireTime >= discarded && IsWanted(note)) processor!.SendNotification(note, noLogin);
        }
        EventOnNotificationsSet?.Invoke();
        allNotificationsPending = true;
    }

    private void UnsetAllPushNotifications()
    {
        processor!.CancelPendingNotifications(onlyCancelDisplayed: false);
        foreach (var notification in scheduled.Where(static entry => entry.IsSent))
        {
            notification.IsSent = false;
            notification.WasFired = notification.FireTime < CurrentTimeReference;
        }
        allNotificationsPending = false;
    }

    /// <summary>What is due in the coming night waits for the morning.</summary>
    private DateTime TimeToShow(BasePushNotificationData notification)
    {
        var zone = World.Clock.Source.LocalTimeZone;
        var start = TimeZoneInfo.ConvertTimeFromUtc(CurrentTimeReference, zone).Date.AddHours(SleepTimeStartHours);
        var end = start.AddHours(Math.Abs(SleepTimeEndHours - SleepTimeStartHours));
        var due = TimeZoneInfo.ConvertTimeFromUtc(notification.FireTime, zone);
        return due >= start && due <= end ? notification.FireTime + (end - due) : notification.FireTime;
    }
}
