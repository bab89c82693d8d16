using Halvorn.Core.Messages;

namespace Halvorn.Core.Application;

/// <summary>
/// The base of the services that start in phases. It waits for the services it depends on, and ends its subscriptions when the
/// application restarts.
/// </summary>
public abstract class InitializableService(IMessageBus messageBus) : IInitializable
{
    private readonly List<IInitializable> waitingForDependencies = [];
    private readonly List<MessageSubscriptionToken> tokens = [];
    private MessageSubscriptionToken? subscription;
    private bool initializing;

    public virtual int PriorityNum => 0;

    public bool IsInitialized => IsInitializedSelf;

    /// <summary>Set to true when its own start is done, be it at once or when an answer has come.</summary>
    protected bool IsInitializedSelf { private get; set; }

    protected IMessageBus Bus => messageBus;

    /// <summary>What has to be ready first: services of its own phase or of an earlier one.</summary>
    protected virtual IEnumerable<IInitializable> Dependencies => [];

    public void Initialize()
    {
        if (initializing || IsInitializedSelf) return;
        initializing = true;
        foreach (var dependency in Dependencies)
            if (!dependency.IsInitialized) dependency.Initialize();
        waitingForDependencies.AddRange(Dependencies.Where(static dependency => !dependency.IsInitialized));
        if (waitingForDependencies.Count == 0) InitializeSelf();
        else subscription = Bus.Subscribe<InitializedMessage>(OnInitialized);
    }

    public void DeInitialize()
    {
        try { DeInitializeSelf(); }
        finally
        {
            foreach (var token in tokens) token.Dispose();
            tokens.Clear();
            StopWaiting();
            (initializing, IsInitializedSelf) = (false, false);
        }
    }

    /// <summary>Its own start, which ends in setting <see cref="IsInitializedSelf"/>.</summary>
    protected abstract void InitializeSelf();

    protected abstract void DeInitializeSelf();

    /// <summary>Ends the subscription when the service ends.</summary>
    protected MessageSubscriptionToken AddSubscribtionForCleanup(MessageSubscriptionToken token)
    {
        tokens.Add(token);
        return token;
    }

    /// <summary>Takes the token out of those that end with the service; the subscription itself goes on.</summary>
    protected bool Unsubscribe(MessageSubscriptionToken token) => tokens.Remove(token);

    private void OnInitialized(InitializedMessage message)
    {
        if (!waitingForDependencies.Remove(message.InitializedObject) || waitingForDependencies.Count > 0) return;
        StopWaiting();
        InitializeSelf();
    }

    private void StopWaiting()
    {
        subscription?.Dispose();
        subscription = null;
        waitingForDependencies.Clear();
    }
}
