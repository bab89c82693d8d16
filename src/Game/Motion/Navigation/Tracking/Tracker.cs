using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Navigation.Tracking;

/// <summary>Keeps the way to a target up to date: it floods the grid again whenever the target or the ground has changed.</summary>
public abstract class Tracker(ITrackable? target)
{
    public delegate void OnTrackerStopped(Tracker tracker);

    public delegate void TrackerEventHandler(Tracker tracker);

    /// <summary>Any seed region.</summary>
    public const int DEFAULT_SEED_MASK = -1;

    private bool dirty = true;
    private float timeAlive;

    public event OnTrackerStopped? OnStopped;

    /// <summary>It has flooded again.</summary>
    public event TrackerEventHandler? Updated;

    public event TrackerEventHandler? Invalidated;

    public ITrackable? Target { get; set => Change(out field, value); } = target;

    /// <summary>After how many seconds it stops by itself; 0 for never.</summary>
    public float LiveTime { get; set; }

    public bool IsDone { get; private set; }

    /// <summary>What its stage has called it, if nobody else has.</summary>
    internal string? GivenName { get; set; }

    public virtual void Update(IWorld world, float dt)
    {
        if (Target is not { } target) return;
        if (LiveTime > 0 && (timeAlive += dt) > LiveTime)
        {
            Stop();
            return;
        }

        dirty |= target.HasChanged(world);
        if (!target.IsTrackable())
        {
            Clear();
            return;
        }

        if (!dirty) return;
        var nav = world.NavGrid;
        nav.Reset();
        Flood(nav);
        nav.Reset();
        dirty = false;
        Updated?.Invoke(this);
    }

    public void Invalidate()
    {
        dirty = true;
        Invalidated?.Invoke(this);
    }

    public void Stop()
    {
        IsDone = true;
        OnStopped?.Invoke(this);
    }

    /// <summary>It begins anew, without the way that it knew.</summary>
    public void Restart()
    {
        (IsDone, dirty, timeAlive) = (false, true, 0);
        Clear();
    }

    /// <summary>Gets a clean grid, and is only called while there is a target.</summary>
    protected abstract void Flood(NavGrid nav);

    /// <summary>Forgets the way.</summary>
    protected abstract void Clear();

    /// <summary>Sets something that the way depends on.</summary>
    protected void Change<T>(out T setting, T value)
    {
        setting = value;
        Invalidate();
    }

    /// <summary>Adds a field of costs to the dynamic ones of the grid.</summary>
    protected void ModifyCost(NavGrid nav, ScalarGrid? costs, float scale)
    {
        if (costs is null) return;
        foreach (var node in nav.SampleRegion(costs.Region))
        {
            var cost = costs.Sample(node.Center) * scale;
            foreach (ref var link in node.Links.AsSpan())
                if (link.Target is not null) link.DynamicCost += cost;
        }
    }
}
