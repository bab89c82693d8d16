/*
 * Gives trackers a point to flood from, and notes each assignment of it until HasChanged is asked.
 */
using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Navigation.Tracking;

/// <summary>A point to lead to, or as near to it as one can walk.</summary>
public class PositionTrackTarget(Vector2D position) : ITrackable, IPositionProvider
{
    private bool changed = true;

    public PositionTrackTarget(float x, float y) : this(new Vector2D(x, y)) { }

    public Vector2D Position { get; set => (field, changed) = (value, true); } = position;

    public bool HasChanged(IWorld world)
    {
        var answer = changed;
        changed = false;
        return answer;
    }

    public bool IsTrackable() => true;
    public void Seed(NavGrid nav) => nav.SeedNearest(Position, Tracker.DEFAULT_SEED_MASK);
    /// <summary>
    /// Ignores its argument, so a PathTracker ends its path on the exact Position, not on the
    /// seeded node.
    /// </summary>
    public Vector2D Snap(Vector2D pos) => Position;
}
