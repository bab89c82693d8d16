using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>An event has begun for the player.</summary>
public sealed class EventActivatedMessage(object sender, string eventId) : MessageBase(sender)
{
    public string EventId => eventId;
}
