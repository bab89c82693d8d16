using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Fennic.Agents.Spots;

/// <summary>A spot that serves one visitor at a time, and tells the others where to wait.</summary>
public abstract class QueuedActionSpot(GameEntity entity, SpotDefinition definition) : WorldActionSpot(entity, definition)
{
    private readonly List<GameEntity> visitorQueue = [];

    public int QueueLength => visitorQueue.Count;

    /// <summary>The first one's turn has come.</summary>
    public IReadOnlyList<GameEntity> VisitorQueue => visitorQueue;

    /// <summary>Where the next one who comes is to stand. It is asked before he joins.</summary>
    public abstract Vector3 PosInQueue { get; }

    /// <summary>How much room a visitor takes: in some parks they are larger.</summary>
    protected static float Spacing => BaseParkManager.CurrentParkType.VisitorScale();

    public bool IsEnqueued(GameEntity visitor) => visitorQueue.Contains(visitor);

    /// <summary>How many are before somebody; -1 if he doesn't wait here.</summary>
    public int IndexOf(GameEntity visitor) => visitorQueue.IndexOf(visitor);

    public virtual void Enqueue(GameEntity visitor)
    {
        DropDisposed();
        if (!IsEnqueued(visitor)) visitorQueue.Add(visitor);
    }

    /// <summary>He has been served or has given up: those behind him move up.</summary>
    public virtual void Leave(GameEntity visitor) => visitorQueue.Remove(visitor);

    public abstract bool CanExecuteAction(GameEntity visitor);

    /// <summary>Where somebody who waits is to stand now.</summary>
    public abstract Vector3 NewPosInQueue(GameEntity visitor);

    public override void ExecuteAction(GameEntity entity, Action? onDone)
    {
        base.ExecuteAction(entity, () =>
        {
            onDone?.Invoke();
            Leave(entity);
        });
        LeaveAfterJobs(entity);
    }

    /// <summary>The queue breaks up.</summary>
    public void CancelAllJobs()
    {
        while (visitorQueue is [.., var last])
        {
            last.GetModule<AgentModule>()?.CancelCurrentJob();
            Leave(last);
        }
    }

    protected bool IsFirst(GameEntity visitor)
    {
        DropDisposed();
        return visitorQueue is [var first, ..] && first == visitor;
    }

    /// <summary>Who is cut short while he is served doesn't hold up the others.</summary>
    protected void LeaveAfterJobs(GameEntity visitor)
    {
        if (IsEnqueued(visitor)) visitor.GetModule<AgentModule>()!.ReleaseAfterJobs(() => Leave(visitor));
    }

    private void DropDisposed()
    {
        while (visitorQueue is [{ Disposed: true } gone, ..]) Leave(gone);
    }
}
