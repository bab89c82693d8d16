using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>An event has come or gone, so prices that are on show may have changed.</summary>
public sealed class EventsChangedMessage(IEventManager eventManager) : MessageBase(eventManager)
{
    public IEventManager EventManager => eventManager;
}
