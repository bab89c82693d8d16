/*
 * Keeps one list of subscriptions for each message type and hands a published message to the list
 * of its type argument. Publish takes a snapshot under the lock but delivers outside it, so a slow
 * handler doesn't block other threads, and changes made meanwhile count from the next Publish.
 * Subscribe returns a token that carries the type, by which Unsubscribe finds the list again. The
 * lock guards the dictionary and the lists within it.
 */
using System.Text;
using Halvorn.Core.Logging;

namespace Halvorn.Core.Messages;

/// <summary>The bus of the game. Handlers may subscribe, unsubscribe and publish while they are called.</summary>
public sealed partial class MessageBus : IMessageBus
{
    private readonly Lock padlock = new();
    /// <summary>
    /// Keeps the order in which types were first subscribed to, which the log shows. An emptied
    /// list stays, so its type is then logged with 0.
    /// </summary>
    private readonly OrderedDictionary<Type, SubscriptionList> subscriptions = [];

    public void Publish<TMessage>(TMessage message) where TMessage : class, IMessage
    {
        ArgumentNullException.ThrowIfNull(message);
        SubscriptionItem[] receivers;
        lock (padlock)
        {
            if (!subscriptions.TryGetValue(typeof(TMessage), out var list)) return;
            receivers = list.Snapshot;
        }
        foreach (var (proxy, subscription) in receivers)
        {
            if (!subscription.ShouldAttemptDelivery(message)) continue;
            // Only delivery is guarded: a handler's exception is logged and the next receiver
            // still gets its turn, while one from a filter goes to the caller.
            try { proxy.Deliver(message, subscription); }
            // A missing object is the publisher's concern: it ends the delivery.
            catch (Exception error) when (error is not NullReferenceException)
            {
                Logger.Log($"[Exception:r]Exception in MessageBus.PublishInternal: {error}", LogLevel.Error);
            }
        }
    }

    /// <summary>
    /// The callback runs only if Publish returns normally. The caller gets no task to wait on.
    /// </summary>
    public void PublishAsync<TMessage>(TMessage message, Action? callback = null) where TMessage : class, IMessage =>
        Task.Run(() =>
        {
            Publish(message);
            callback?.Invoke();
        });

    public MessageSubscriptionToken Subscribe<TMessage>(
        Action<TMessage> deliveryAction, Func<TMessage, bool>? messageFilter = null, bool useStrongReferences = true,
        IMessageProxy? proxy = null) where TMessage : class, IMessage
    {
        ArgumentNullException.ThrowIfNull(deliveryAction);
        var token = new MessageSubscriptionToken(this, typeof(TMessage));
        IMessageSubscription subscription = useStrongReferences
            ? new StrongTinyMessageSubscription<TMessage>(token, deliveryAction, messageFilter)
            : new WeakTinyMessageSubscription<TMessage>(token, deliveryAction, messageFilter);
        lock (padlock)
        {
            // Lookup, creation and adding share one lock, or two threads could both create the
            // list for a new type.
            if (!subscriptions.TryGetValue(typeof(TMessage), out var list)) subscriptions.Add(typeof(TMessage), list = new());
            list.Add(new(proxy ?? DefaultMessageProxy.Instance, subscription));
        }
        return token;
    }

    /// <summary>
    /// The type argument picks the list, so it must be the one used to subscribe; with another the
    /// token isn't found and the subscription stays.
    /// </summary>
    public void Unsubscribe<TMessage>(MessageSubscriptionToken subscriptionToken) where TMessage : class, IMessage =>
        Unsubscribe(subscriptionToken, typeof(TMessage));

    public void Unsubscribe(MessageSubscriptionToken subscriptionToken)
    {
        ArgumentNullException.ThrowIfNull(subscriptionToken);
        Unsubscribe(subscriptionToken, subscriptionToken.MessageType);
    }

    public string GetSubscrtiptionLog()
    {
        var text = new StringBuilder();
        lock (padlock)
        {
            foreach (var (type, list) in subscriptions)
            {
                text.AppendLine($"{type.Name}: {list.Snapshot.Length}");
                foreach (var item in list.Snapshot) text.AppendLine($"\t{item.Subscription.GetSubscribersType()}");
            }
        }
        return text.ToString();
    }

    private void Unsubscribe(MessageSubscriptionToken subscriptionToken, Type messageType)
    {
        ArgumentNullException.ThrowIfNull(subscriptionToken);
        lock (padlock)
        {
            if (subscriptions.TryGetValue(messageType, out var list)) list.Remove(subscriptionToken);
        }
    }

    private readonly record struct SubscriptionItem(IMessageProxy Proxy, IMessageSubscription Subscription);

    /// <summary>The subscriptions to one type. A message goes to those of its moment; the copy is kept until they change.</summary>
    private sealed class SubscriptionList
    {
        private readonly List<SubscriptionItem> items = [];
        /// <summary>
        /// Null means stale, and the next read builds it anew. An array once handed out is never
        /// altered: if one of three handlers unsubscribes during a delivery, the loop still walks
        /// all three.
        /// </summary>
        private SubscriptionItem[]? snapshot;

        public SubscriptionItem[] Snapshot => snapshot ??= [.. items];

        public void Add(SubscriptionItem item)
        {
            items.Add(item);
            snapshot = null;
        }

        public void Remove(MessageSubscriptionToken token)
        {
            // Tokens are compared by reference. Removing one a second time matches nothing and
            // keeps the snapshot.
            if (items.RemoveAll(item => item.Subscription.SubscriptionToken == token) > 0) snapshot = null;
        }
    }
}
