using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>An event has reached its end. It stays in the player's list until its remove date.</summary>
public sealed class EventFinishedMessage(object sender, string eventId) : MessageBase(sender)
{
    public string EventId => eventId;
}
