using Halvorn.Fennic.Motion.Bodies;

namespace Halvorn.Fennic.Motion.Navigation.Tracking;

/// <summary>Keeps the path from one who walks to a target.</summary>
public class PathTracker(IPositionProvider source, ITrackable? target, float maxTotalCost) : Tracker(target)
{
    public IPositionProvider Source { get; set; } = source;

    /// <summary>Always the same object; empty while there is no way.</summary>
    public Path Path { get; } = new();

    protected override void Flood(NavGrid nav)
    {
        var (target, from, nodes) = (Target!, Source.Position, Path.Nodes);

        // The flood runs from the target to the walker, so that tracing it back gives the order of walking.
        target.Seed(nav);
        if (nav.SampleNearest(from, nav.SeedRegions()) is not { } start || !nav.FloodToGoal(start, target.Snap(from), maxTotalCost))
        {
            Clear();
            return;
        }

        GridOps.TraceTightPath(nav, start, Path);
        if (nodes.Count > 0) nodes[^1] = target.Snap(nodes[^1]);
        else nodes.Add(target.Snap(from));
    }

    protected override void Clear() => Path.Nodes.Clear();
}
