using Halvorn.Fennic.Progress.Events;

namespace Halvorn.Fennic.Progress.Conditions.Events;

/// <summary>An event is over and cleared away, whether the player took part or not.</summary>
public class EventRemovedCondition : EventCondition
{
    public override string GetTaskText() => Say("event_removed_text");

    protected override void Init() => RefreshOn<EventsChangedMessage>();

    protected override long CalcProgress() =>
        Events.GetUserEvent(EventId) is null && Events.GetEventTemplate(EventId)?.RemoveDate?.isPast() == true ? 1 : 0;
}
