using Halvorn.Core.Logging;
using Halvorn.Core.Messages;
using Halvorn.Core.Util;

namespace Halvorn.Core.Application;

/// <summary>
/// Starts the services in phases from -1 upward: all of a phase in one frame, the next phase when all of them are ready.
/// A restart ends every service and leaves them registered for the next run.
/// </summary>
public sealed class ApplicationInitializer : IInitializer, IUpdatable
{
    private const int FirstPhase = -1;

    private readonly List<IInitializable> registered = [], initializing = [];
    private readonly IMessageBus messageBus;
    private IUpdater? updater;
    private bool ready, isInitializing;
    private int currentPriority, maxPriority;

    public ApplicationInitializer(IMessageBus messageBus)
    {
        this.messageBus = messageBus;
        messageBus.Subscribe<DeInitializeApplicationMessage>(_ => DeInitializeAll());
    }

    public bool AllInitialized => registered.TrueForAll(static service => service.IsInitialized);

    public void InitializeAll()
    {
        if (ready) return;
        ready = true;
        Begin();
    }

    public void RegisterInitializable(IInitializable initializable, int priority)
    {
        registered.Add(initializable);
        if (ready) Begin();
    }

    public void SetUpdater(IUpdater updater) => this.updater = updater;

    public bool TimedUpdate(float dtime)
    {
        StartPhase();
        AnnounceInitialized();
        if (initializing.Count == 0 && currentPriority < maxPriority)
        {
            currentPriority++;
            Logger.Log($"[Initialize Next] phase: {currentPriority}");
        }
        if (!AllInitialized) return true;
        if (!isInitializing) return false;
        // Before the message: whoever hears it may register another service, and a failure must not send it again.
        isInitializing = false;
        messageBus.Publish(new AllInitializedMessage(this));
        return false;
    }

    public bool OnFixedStep(float dtime) => true;

    private void Begin()
    {
        if (isInitializing) return;
        Logger.Log("StartInitialize");
        isInitializing = true;
        currentPriority = FirstPhase;
        maxPriority = 0;
        updater!.AddUpdatable(this);
    }

    private void StartPhase()
    {
        // A service may register another one while it starts.
        for (var i = 0; i < registered.Count; i++)
        {
            var service = registered[i];
            maxPriority = Math.Max(maxPriority, service.PriorityNum);
            // One that came after its phase has begun is started now, or the run would never end.
            if (service.IsInitialized || service.PriorityNum > currentPriority || initializing.Contains(service)) continue;
            Logger.Log($"[Initialize Next] {service}");
            service.Initialize();
            initializing.Add(service);
        }
    }

    /// <summary>An announcement may complete a service that waited for it, which is then announced too.</summary>
    private void AnnounceInitialized()
    {
        while (initializing.Find(static service => service.IsInitialized) is { } done)
        {
            initializing.Remove(done);
            messageBus.Publish(new InitializedMessage(this, done));
        }
    }

    private void DeInitializeAll()
    {
        updater?.RemoveUpdatable(this);
        foreach (var service in registered.ToArray())
        {
            try { service.DeInitialize(); }
            // The others are to end as well, and the next run must be able to begin.
            catch (Exception error) { Logger.Log($"[Exception:r]{service} failed to end: {error.GetFormatted()}", LogLevel.Warning); }
        }
        initializing.Clear();
        (ready, isInitializing) = (false, false);
    }
}
