using Halvorn.Core.Application;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>
/// The clock of the player's park. Every three seconds its things move on a step; each minute, and when he comes back, the time that has
/// passed is reckoned, as the server does on its side. It goes on while he visits somebody.
/// </summary>
public sealed class ParkSimulator(IMessageBus messageBus, IInstanceManager instances, ParkService parkService)
    : InitializableService(messageBus), IUpdatable
{
    private const float GameTick = 3, SimTick = 60;

    private readonly ParkState mainParkState = new();
    private readonly HashSet<ISimulationListener> listeners = [];

    /// <summary>Those who are called just now: what they do may bring new ones or end others.</summary>
    private readonly List<ISimulationListener> called = [];

    private GameTickMessage gameTickMessage = null!;
    private float gameTickDelta, simTickDelta;
    private DateTime lastFrame;
    private bool running, switching;

    public override int PriorityNum => 2;

    /// <summary>The server can't be reached, and the park waits.</summary>
    public bool SimTickPaused { get; set; }

    /// <summary>In seconds.</summary>
    public float TimeSinceLastTick => simTickDelta;

    public ParkState GetCurrentParkState() => mainParkState;

    /// <summary>For those who are no modules of anything in the park.</summary>
    public void RegisterSimulationListener(ISimulationListener listener) => listeners.Add(listener);

    public void DeregisterSimulationListener(ISimulationListener listener) => listeners.Remove(listener);

    /// <summary>The things of the park make up for the time that has just been reckoned.</summary>
    public void Advance(ParkState reckoned)
    {
        foreach (var listener in Listeners()) listener.AdvanceSimulation(reckoned);
        Bus.Publish(new SimTickMessage(this, reckoned));
    }

    public void SetUpdater(IUpdater updater) => updater.AddUpdatable(this);

    public bool TimedUpdate(float dtime)
    {
        // By the clock on the wall: on some machines, all others stand still during a sleep.
        var hasSlept = (World.Current.Clock.UtcNow - lastFrame).TotalSeconds >= SimTick;
        lastFrame = World.Current.Clock.UtcNow;
        if (!running || SimTickPaused) return true;
        gameTickDelta += dtime;
        simTickDelta += dtime;
        if (gameTickDelta >= GameTick)
        {
            gameTickDelta -= GameTick;
            Tick();
        }
        // On a journey it has to wait for the arrival.
        if (hasSlept) simTickDelta = SimTick;
        if (simTickDelta >= SimTick) Refresh();
        // The machine may sleep on in a moment. What is done until then only counts if the server has heard that it was awake.
        if (hasSlept) ServiceLocator.GetService<IBatchManager>().ExecuteBatch();
        return true;
    }

    public bool OnFixedStep(float dtime) => true;

    protected override void InitializeSelf()
    {
        gameTickMessage = new(this);
        AddSubscribtionForCleanup(Bus.Subscribe<EntitiesAddedMessage>(added => ForEach(added.Entities, RegisterSimulationListener)));
        AddSubscribtionForCleanup(Bus.Subscribe<EntitiesRemovedMessage>(removed => ForEach(removed.Entities, DeregisterSimulationListener)));
        AddSubscribtionForCleanup(Bus.Subscribe<GameResumedMessage>(_ => simTickDelta = SimTick));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkMessage>(_ => Enter()));
        AddSubscribtionForCleanup(Bus.Subscribe<CompleteParkHandledMessage>(_ => Start()));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkSwitchStartedMessage>(_ => switching = true));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkSwitchedMessage>(_ => switching = false));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf()
    {
        (running, switching, gameTickDelta, simTickDelta) = (false, false, 0, 0);
        listeners.Clear();
    }

    private static void ForEach(IEnumerable<GameEntity> entities, Action<ISimulationListener> act)
    {
        foreach (var entity in entities)
        foreach (var listener in entity.GetModules<ISimulationListener>())
            act(listener);
    }

    private void Enter()
    {
        if (!instances.IsOwn || parkService.VoParkHolder.currentPark is not { } park) return;
        (mainParkState.LastSimTick, mainParkState.LastSimUpdate) = (park.last_sim_tick, park.last_sim_update ?? EpochTime.NOW());
        mainParkState.JustEntered = true;
    }

    private void Start()
    {
        if (!instances.IsOwn) return;
        Refresh();
        running = true;
    }

    private void Tick()
    {
        if (switching) return;
        foreach (var listener in Listeners()) listener.UpdateSimulation();
        Bus.Publish(gameTickMessage);
    }

    private void Refresh()
    {
        if (switching) return;
        simTickDelta = 0;
        EpochTime.UpdateNow();
        new UpdateParkSimulationCommand(mainParkState).Execute();
        Advance(mainParkState);
        mainParkState.JustEntered = false;
    }

    private List<ISimulationListener> Listeners()
    {
        called.Clear();
        called.AddRange(listeners);
        return called;
    }
}
