namespace Halvorn.Core.Messages;

/// <summary>For a bus that refuses a subscription.</summary>
public class MessengerSubscriptionException(Type messageType, string reason, Exception? innerException = null)
    : Exception($"Unable to add subscription for {messageType} : {reason}", innerException);
