using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>An event has come to its end. It stays in the player's list until its remove date.</summary>
public sealed class DeactivateEventCommand(IUserEvent userEvent, IEventTemplate template, IEventManager events) : AbstractCommand, IUnasked
{
    public override string CommandName => "deactivateEvent";

    protected override void ExecuteCommand()
    {
        userEvent.Active = false;
        events.GetEventWizard(template).DeactivateEvent();
        Bus.Publish(new EventFinishedMessage(this, $"{template.Id}"));
    }

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("event_id", userEvent.EventId);
}
