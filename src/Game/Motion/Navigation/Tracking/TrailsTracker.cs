using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Motion.Profiling;
using Halvorn.Fennic.Motion.Simulation;

namespace Halvorn.Fennic.Motion.Navigation.Tracking;

/// <summary>Keeps a field of arrows that lead from everywhere to a target, for many to follow at once.</summary>
public abstract class TrailsTracker(ITrackable? target, TrailsTracker.Behaviour updateBehaviour) : Tracker(target)
{
    public enum Behaviour
    {
        Always,

        /// <summary>It only works in a step before which its trails were asked for.</summary>
        Lazy,

        /// <summary>Like lazy, but it stops as soon as nobody asks for its trails any more.</summary>
        Oneshot,
    }

    public delegate void OnActorReachedTrackTarget(TrailsTracker tracker, IMovingObject actor);

    /// <summary>A way to read the trails at a position.</summary>
    public delegate Vector2D Sampler(VectorGrid trails, Vector2D sample);

    public static readonly Sampler Normalized = (trails, sample) => trails.SampleNormalized(sample);
    public static readonly Sampler Identity = (trails, sample) => trails.SampleSmooth(sample);
    public static readonly Sampler Raw = (trails, sample) => trails.Sample(sample);
    public static readonly Sampler RawNormalized = (trails, sample) => trails.Sample(sample).SafeNormalized();

    /// <summary>A grid of trails serves again while it is at most so many times as large as the flood.</summary>
    private const float MaxOversize = 3;

    private VectorGrid? trails;
    private bool hasTrails;

    public static Sampler LinStepped(float edge0, float edge1) => (trails, sample) => trails.SampleLinStepped(sample, edge0, edge1);
    public static Sampler SmoothStepped(float edge0, float edge1) => (trails, sample) => trails.SampleSmoothStepped(sample, edge0, edge1);

    public event OnActorReachedTrackTarget? OnActorReachedTarget;

    public Behaviour UpdateBehaviour { get; set; } = updateBehaviour;

    /// <summary>The arrows do not shrink towards the target.</summary>
    public bool UniformLength { get; set; }

    /// <summary>How far the trails reach, in total cost.</summary>
    public float? CostThreshold { get; set => Change(out field, value); }

    /// <summary>How much the trails shun bodies.</summary>
    public float? DynCostScale { get; set => Change(out field, value); }

    /// <summary>Since the last update.</summary>
    public int NumRequests { get; private set; }

    /// <summary>None unless it has worked in this step; asking is what makes a lazy one work in the next.</summary>
    public VectorGrid? Trails
    {
        get
        {
            NumRequests++;
            return CurrentTrails;
        }
    }

    /// <summary>The same for those who only look on.</summary>
    public VectorGrid? CurrentTrails => hasTrails ? trails : null;

    public override void Update(IWorld world, float dt)
    {
        hasTrails = UpdateBehaviour == Behaviour.Always || NumRequests > 0;
        if (hasTrails) base.Update(world, dt);
        else if (UpdateBehaviour == Behaviour.Oneshot && trails is not null) Stop();
        NumRequests = 0;
    }

    public void ActorReachedTrackTarget(IMovingObject actor) => OnActorReachedTarget?.Invoke(this, actor);

    protected override void Clear() => trails = null;

    /// <summary>Floods from the target and charts the ways to its edge.</summary>
    protected void ChartApproach(NavGrid nav)
    {
        Target!.Seed(nav);
        var maxCost = FloodTrackedRegion(nav);
        PrepareTrails(nav);
        if (UniformLength) ChartTrails(nav);
        else ChartTrails(nav, maxCost, setUnreachedToZero: true, scale: 1);
    }

    /// <returns>The highest cost that the flood came across.</returns>
    protected float FloodTrackedRegion(NavGrid nav) =>
        CostThreshold is null && DynCostScale is null ? nav.Flood() : nav.Flood(CostThreshold ?? float.MaxValue, DynCostScale ?? 1);

    /// <summary>Makes the trails an empty grid that covers the flood.</summary>
    protected void PrepareTrails(NavGrid nav)
    {
        if (nav.FloodedRegion is not { } flooded)
        {
            trails = null;
        }
        else if (trails?.Spacing == nav.Spacing && trails.Region.Contains(flooded) && trails.Region.Area <= MaxOversize * flooded.Area)
        {
            trails.Clear(Vector2D.Zero);
        }
        else
        {
            flooded.Constrain(nav.Region);
            trails = new(flooded, nav.Spacing);
        }
    }

    /// <summary>Each arrow is one step long.</summary>
    protected void ChartTrails(NavGrid nav) =>
        Chart(nav, "ChartTrails", setUnreachedToZero: true, 0, static (from, node, _) => from.Center - node.Center);

    /// <summary>The arrows grow from nothing at the seeds to the scale at the maximum cost, so that walkers slow down to arrive.</summary>
    protected void ChartTrails(NavGrid nav, float maxCost, bool setUnreachedToZero, float scale) =>
        Chart(nav, "ChartTrails(lambda)", setUnreachedToZero, (maxCost, scale), static (from, node, by) =>
            by.scale * (from.Center - node.Center).Sized(from.TotalCost > 0 ? CgMath.Saturate(from.TotalCost / by.maxCost) : 0));

    /// <param name="trailMaker">Gives the arrow of a node (its second argument) from the one before it.</param>
    protected void ChartTrails(NavGrid nav, Func<NavNode, NavNode, Vector2D> trailMaker, bool setUnreachedToZero) =>
        Chart(nav, "ChartTrails(lambda)", setUnreachedToZero, trailMaker, static (from, node, make) => make(from, node));

    private void Chart<TState>(
        NavGrid nav, string scope, bool setUnreachedToZero, TState state, Func<NavNode, NavNode, TState, Vector2D> trailOf)
    {
        if (trails is null || nav.FloodedRegion is not { } flooded) return;
        Profiler.Push(scope);

        var shared = trails.Region.Intersection(flooded);
        var (nodeCells, trailCells) = (nav.RegionIndicesClamped(shared), trails.RegionIndicesClamped(shared));
        for (var row = 0; row <= Math.Min(nodeCells.Down, trailCells.Down); row++)
        {
            var nodes = nav.Row(nodeCells, row);
            var arrows = trails.Row(trailCells, row);
            for (var i = 0; i < nodes.Length && i < arrows.Length; i++)
            {
                if (nodes[i].Previous is { } from) arrows[i] = trailOf(from, nodes[i], state);
                else if (setUnreachedToZero) arrows[i] = Vector2D.Zero;
            }
        }

        Profiler.Pop();
    }
}
