namespace Halvorn.Core.Messages;

/// <summary>Hands a message to a subscription. Here delivery could be moved elsewhere, such as to another thread.</summary>
public interface IMessageProxy
{
    void Deliver(IMessage message, IMessageSubscription subscription);
}
