using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Agents;

/// <summary>
/// Lets an entity act by itself: it works off a queue of jobs, and asks its behaviours for more when that is empty. Each job that it is
/// given is released in the end, whether it was done, cut short or never begun.
/// </summary>
/// <param name="behaviours">Those of the default state, the most urgent first.</param>
public class AgentModule(params IEnumerable<IAgentBehaviour> behaviours)
    : InstanceCounted<AgentModule>, IGameEntityModule, IContextMenuVisibilityHandler, IGameEntityStateListener, IRenderListenerModule,
        IDisposable
{
    public const string STATE_DEFAULT = "default";

    private readonly Dictionary<string, List<IAgentBehaviour>> states = new() { [STATE_DEFAULT] = [.. behaviours] };
    private string state = STATE_DEFAULT;
    private bool waitingForInteraction, disposed;
    private float passedTime;
    private Frustum? planes;

    public virtual GameEntity Owner
    {
        get;
        set
        {
            field = value;
            if (disposed) return;
            foreach (var behaviour in Behaviours) (behaviour as IGameEntityModule)?.Owner = value;
        }
    } = null!;

    /// <summary>None as long as nothing is seen of the entity.</summary>
    public virtual IAgentController? Controller { get; set; }

    public IBehaviourJob? CurrentJob { get; private set; }
    public bool HasActiveJob => CurrentJob is not null;

    /// <summary>The jobs that wait. They are dropped through <see cref="ClearJobs"/>, which releases them.</summary>
    public Queue<IBehaviourJob> BehaviourJobs { get; } = [];

    /// <summary>Those of its current state.</summary>
    public List<IAgentBehaviour> Behaviours => states[state];

    /// <summary>Where its sounds come from.</summary>
    public IAudioSource? SoundSource { get; set; }

    /// <summary>One frame of its life.</summary>
    public void Advance(float dtime)
    {
        if (Controller is not { Initialized: true } controller) return;
        passedTime += dtime;
        if (CurrentJob is { } job)
        {
            if (job.IsDone(Owner, controller)) StopCurrentJob();
            else job.Update(Owner, controller, dtime);
        }
        // A job may have taken the entity out of the park.
        if (disposed || Controller is null || CurrentJob is not null || waitingForInteraction) return;
        if (BehaviourJobs.TryDequeue(out var next))
        {
            CurrentJob = next;
            if (!next.JobStarted) next.Start(Owner, controller, planes);
        }
        else AskBehaviours(controller);
    }

    /// <summary>Whether it may stand still in this frame, because nobody sees it.</summary>
    public virtual bool ShouldCull(Frustum? planes)
    {
        this.planes = planes;
        return false;
    }

    public void AddBehaviourJob(IBehaviourJob job, bool cancelCurrentJob = false)
    {
        if (cancelCurrentJob) CancelCurrentJob();
        if (disposed) job.Release();
        else BehaviourJobs.Enqueue(job);
    }

    /// <summary>It runs as soon as the current job has ended.</summary>
    public void AddBehaviourJobAtFirstPosition(IBehaviourJob job)
    {
        AddBehaviourJob(job);
        for (var i = 1; i < BehaviourJobs.Count; i++) BehaviourJobs.Enqueue(BehaviourJobs.Dequeue());
    }

    /// <summary>Gives something back once all jobs that it has now are over, however they end.</summary>
    public void ReleaseAfterJobs(Action release) => AddBehaviourJob(new BehaviourJob { DoneForced = true, OnRelease = release });

    public bool ContainsJob<T>() where T : IBehaviourJob => ContainsJob(typeof(T));

    /// <summary>Whether such a job runs or waits.</summary>
    public bool ContainsJob(Type type)
    {
        foreach (var job in BehaviourJobs)
            if (type.IsInstanceOfType(job)) return true;
        return type.IsInstanceOfType(CurrentJob);
    }

    /// <summary>It ends in the next frame.</summary>
    public void CancelCurrentJob() => CurrentJob?.DoneForced = true;

    /// <summary>Stops the current job at once and drops all that wait.</summary>
    public void ClearJobs()
    {
        CancelCurrentJob();
        StopCurrentJob();
        while (BehaviourJobs.TryDequeue(out var job)) job.Release();
    }

    /// <summary>Meanwhile it stands still if it was walking, and begins nothing new.</summary>
    public void WaitForInteraction(bool waiting)
    {
        waitingForInteraction = waiting;
        if (waiting) PauseCurrentJob();
        else ResumeCurrentJob();
    }

    public void PauseCurrentJob() => (CurrentJob as IPausableBehaviourJob)?.Pause(Owner, Controller!);
    public void ResumeCurrentJob() => (CurrentJob as IPausableBehaviourJob)?.Resume(Owner, Controller!, planes);

    /// <summary>Other behaviours decide from now on. The current job is cancelled, those that wait remain.</summary>
    public void SetState(string state)
    {
        if (!states.ContainsKey(state)) throw new ArgumentException($"State: {state} not found!");
        if (this.state == state) return;
        this.state = state;
        CancelCurrentJob();
    }

    public void AddBehaviour(IAgentBehaviour behaviour, string state = STATE_DEFAULT)
    {
        if (!states.TryGetValue(state, out var list)) states[state] = list = [];
        list.Add(behaviour);
    }

    public T? GetBehaviour<T>() where T : class => Behaviours.OfType<T>().FirstOrDefault();

    public void PlaySound(string soundName) =>
        ServiceLocator.GetService<ISoundManager>().PlaySound(soundName, source: SoundSource, mixerGroup: SoundManager.SFX);

    /// <summary>Who has an <see cref="AttentionModule"/> stops by himself.</summary>
    public virtual void OnContextMenuPreOpen()
    {
        if (!Owner.HasModule<AttentionModule>()) WaitForInteraction(true);
    }

    public virtual void OnContextMenuOpened() { }

    public virtual void OnContextMenuClosed()
    {
        if (!disposed && !Owner.HasModule<AttentionModule>()) WaitForInteraction(false);
    }

    public virtual void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState)
    {
        if (newState != GameEntityState.Placing) return;
        CancelCurrentJob();
        StopCurrentJob();
    }

    public virtual void OnRendererInit() { }

    public virtual void OnRendererDeInit()
    {
        ClearJobs();
        Controller = null;
    }

    public virtual void Dispose()
    {
        disposed = true;
        ClearJobs();
        states.Clear();
    }

    private void AskBehaviours(IAgentController controller)
    {
        if (!states.TryGetValue(state, out var list))
        {
            Log.Warning($"no behaviours found for state {state} on agent {Owner}");
            return;
        }
        for (var i = 0; i < list.Count && BehaviourJobs.Count == 0; i++)
        {
            list[i].FillQueue(BehaviourJobs, Owner, passedTime, controller);
            if (BehaviourJobs.Count > 0) list[i].ResetTime();
        }
        passedTime = 0;
    }

    private void StopCurrentJob()
    {
        if (CurrentJob is not { } job) return;
        // Let go first: stopping may lead back here.
        CurrentJob = null;
        try { job.Stop(Owner, Controller!); }
        finally { job.Release(); }
    }
}
