/*
 * Switches progress between 1 and 0 as events start and end, and reads the value from the player's
 * event in the manager when it has to be calculated.
 */
using Halvorn.Fennic.Progress.Events;

namespace Halvorn.Fennic.Progress.Conditions.Events;

/// <summary>An event runs for the player, and no other has begun since.</summary>
public class EventActiveCondition : EventCondition
{
    public override string GetTaskText() => Say("event_active_text");

    protected override void Init()
    {
        // The start of any other event sets progress to 0 as well.
        ListenTo<EventActivatedMessage>(message => Progress = message.EventId == EventId ? 1 : 0);
        // The end of another event leaves progress as it is.
        ListenTo<EventFinishedMessage>(message =>
        {
            if (message.EventId == EventId) Progress = 0;
        });
    }

    protected override long CalcProgress() => Events.GetUserEvent(EventId) is { Active: true } ? 1 : 0;
}
