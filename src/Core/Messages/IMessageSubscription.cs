namespace Halvorn.Core.Messages;

/// <summary>One handler that waits for messages.</summary>
public interface IMessageSubscription
{
    MessageSubscriptionToken SubscriptionToken { get; }

    bool ShouldAttemptDelivery(IMessage message);

    void Deliver(IMessage message);

    /// <summary>The class whose handler it is.</summary>
    string GetSubscribersType();
}
