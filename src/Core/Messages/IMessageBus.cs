namespace Halvorn.Core.Messages;

/// <summary>
/// Carries messages from who publishes to who subscribed, by the very type that both name: a message published as its base class
/// reaches the subscribers of that class only.
/// </summary>
public interface IMessageBus
{
    /// <param name="deliveryAction">Gets the messages, in the order of the subscriptions.</param>
    /// <param name="messageFilter">Which messages it gets; all without one.</param>
    /// <param name="useStrongReferences">False: the subscription ends with the object that the handler belongs to.</param>
    /// <param name="proxy">Hands the messages over, if not the usual one.</param>
    /// <returns>Dispose it to end the subscription.</returns>
    MessageSubscriptionToken Subscribe<TMessage>(
        Action<TMessage> deliveryAction, Func<TMessage, bool>? messageFilter = null, bool useStrongReferences = true,
        IMessageProxy? proxy = null) where TMessage : class, IMessage;

    void Unsubscribe<TMessage>(MessageSubscriptionToken subscriptionToken) where TMessage : class, IMessage;

    void Unsubscribe(MessageSubscriptionToken subscriptionToken);

    /// <summary>Returns when all have got it.</summary>
    void Publish<TMessage>(TMessage message) where TMessage : class, IMessage;

    /// <summary>Delivers from a worker thread, then calls back from there.</summary>
    void PublishAsync<TMessage>(TMessage message, Action? callback = null) where TMessage : class, IMessage;

    /// <summary>Who has subscribed to what, as a text.</summary>
    string GetSubscrtiptionLog();
}
