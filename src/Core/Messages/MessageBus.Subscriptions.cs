/*
 * Wraps a handler and its optional filter so that the bus can treat subscriptions to different
 * message types alike. The bus first asks ShouldAttemptDelivery, which tests type and filter, and
 * only then has the proxy call Deliver. The strong kind holds the delegates themselves, while the
 * weak kind goes through WeakHandler, which rebuilds a delegate as long as its owner lives.
 */
using System.Reflection;

namespace Halvorn.Core.Messages;

public sealed partial class MessageBus
{
    private sealed class StrongTinyMessageSubscription<TMessage>(
        MessageSubscriptionToken token, Action<TMessage> deliveryAction, Func<TMessage, bool>? messageFilter) : IMessageSubscription
        where TMessage : class, IMessage
    {
        public MessageSubscriptionToken SubscriptionToken => token;

        /// <summary>
        /// Without a filter the call yields null, which is not false, so the message passes.
        /// </summary>
        public bool ShouldAttemptDelivery(IMessage message) => message is TMessage wanted && messageFilter?.Invoke(wanted) is not false;

        public void Deliver(IMessage message) => deliveryAction(Expected<TMessage>(message));

        public string GetSubscribersType() => OwnerOf(deliveryAction);
    }

    /// <summary>Ends with the object that the handler or the filter belongs to.</summary>
    private sealed class WeakTinyMessageSubscription<TMessage>(
        MessageSubscriptionToken token, Action<TMessage> deliveryAction, Func<TMessage, bool>? messageFilter) : IMessageSubscription
        where TMessage : class, IMessage
    {
        private readonly WeakHandler<Action<TMessage>> handler = new(deliveryAction);
        private readonly WeakHandler<Func<TMessage, bool>>? filter = messageFilter is null ? null : new(messageFilter);

        public MessageSubscriptionToken SubscriptionToken => token;

        /// <summary>
        /// A filter whose owner is gone yields null, which is not true, so nothing is delivered
        /// even if the handler's owner still lives.
        /// </summary>
        public bool ShouldAttemptDelivery(IMessage message) =>
            message is TMessage wanted && handler.Find() is not null && (filter is null || filter.Find()?.Invoke(wanted) is true);

        /// <summary>
        /// The owner may be collected between the check and this call, so the handler is looked up
        /// again and a missing one is passed over.
        /// </summary>
        public void Deliver(IMessage message) => handler.Find()?.Invoke(Expected<TMessage>(message));

        public string GetSubscribersType() => handler.Find() is { } alive ? OwnerOf(alive) : "";
    }

    /// <summary>A delegate that is made anew for each call, as nobody else may hold it: only its owner counts.</summary>
    private sealed class WeakHandler<TDelegate>(TDelegate handler) where TDelegate : Delegate
    {
        private readonly MethodInfo method = handler.Method;
        /// <summary>
        /// Null for a plain static method, which therefore never expires. For a lambda that
        /// captures variables the owner is its closure object, not the class around it.
        /// </summary>
        private readonly WeakReference? owner = handler.Target is { } target ? new(target) : null;

        public TDelegate? Find() =>
            owner is null ? method.CreateDelegate<TDelegate>()
            : owner.Target is { } alive ? method.CreateDelegate<TDelegate>(alive)
            : null;
    }

    private static TMessage Expected<TMessage>(IMessage message) where TMessage : class =>
        message as TMessage ?? throw new ArgumentException("Message is not the correct type", nameof(message));

    private static string OwnerOf(Delegate handler) => (handler.Target?.GetType() ?? handler.Method.DeclaringType)?.Name ?? "";
}
