using Halvorn.Core.Service;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Progress.Events.Doors;

/// <summary>What opening a door does, whether it was paid for or not.</summary>
internal sealed class OpenedDoor(string eventId, VOCalendarEventReward reward)
{
    private Dictionary<string, object?> made = [];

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
