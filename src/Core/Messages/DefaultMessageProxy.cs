/*
 * Calls the subscription on the publisher's own thread, and holds no state, so one shared instance
 * is enough.
 */
namespace Halvorn.Core.Messages;

/// <summary>Delivers at once.</summary>
public sealed class DefaultMessageProxy : IMessageProxy
{
    public static readonly DefaultMessageProxy Instance = new();

    private DefaultMessageProxy() { }

    public void Deliver(IMessage message, IMessageSubscription subscription) => subscription.Deliver(message);
}
