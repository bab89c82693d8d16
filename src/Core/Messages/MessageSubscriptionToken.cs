/*
 * Remembers the bus and the message type, so that Dispose can end the subscription without further
 * arguments. The bus is held weakly: a kept token doesn't keep it alive, and Dispose then does
 * nothing.
 */
namespace Halvorn.Core.Messages;

/// <summary>Holds one subscription: disposing it ends that.</summary>
public sealed class MessageSubscriptionToken : IDisposable
{
    private readonly WeakReference<IMessageBus> bus;

    public MessageSubscriptionToken(IMessageBus bus, Type messageType)
    {
        ArgumentNullException.ThrowIfNull(bus);
        if (!typeof(IMessage).IsAssignableFrom(messageType)) throw new ArgumentOutOfRangeException(nameof(messageType));
        this.bus = new(bus);
        MessageType = messageType;
    }

    public Type MessageType { get; }

    public void Dispose()
    {
        if (bus.TryGetTarget(out var alive)) alive.Unsubscribe(this);
    }
}
