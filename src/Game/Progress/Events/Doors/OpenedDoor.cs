using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Events;

namespace Halvorn.Fennic.Progress.Events.Doors;

/// <summary>What opening a door does, whether it was paid for or not.</summary>
internal sealed class OpenedDoor(string eventId, VOCalendarEventReward reward)
{
    private Dictionary<string, object?> made = [];

    /// <summary>Neither the next day nor the end of the event has come first.</summary>
    public bool IsStill(Door expected)
    {
        var (events, opened) = (
            ServiceLocator.GetService<IEventManager>(), ServiceLocator.GetService<IUserManager>().User.RedeemedEventCalendarDays);
        return events.IsEventOpen(eventId) && events.GetUserEvent(eventId)?.Template?.StartDate is { } start
            && Calendar.DoorOf(reward.Day, Calendar.Today(start.ToLong(), EpochTime.NOW().ToLong()), opened) == expected;
    }

    public void Open()
    {
        made = new[] { reward.Action }.ExecuteAll()[0];
        ServiceLocator.GetService<IUserManager>().User.RedeemedEventCalendarDays.Add(reward.Day);
    }

    public void Tell(Dictionary<string, object?> data)
    {
        data.Add("event_id", eventId);
        data.Add("day", reward.Day);
        data.Add("action_params", made);
    }
}
