using Halvorn.Fennic.Progress.Events;

namespace Halvorn.Fennic.Progress.Conditions.Events;

/// <summary>An event that the player took part in has ended, and no other since.</summary>
public class EventFinishedCondition : EventCondition
{
    public override string GetTaskText() => Say("event_finished_text");

    protected override void Init() => ListenTo<EventFinishedMessage>(message => Progress = message.EventId == EventId ? 1 : 0);

    protected override long CalcProgress() => Events.GetUserEvent(EventId) is { Active: false } ? 1 : 0;
}
