/*
 * Gives trackers a rectangle to flood from, and reports each assignment of it once, to whoever
 * asks HasChanged first.
 */
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Navigation.Tracking;

/// <summary>A rectangle to lead to.</summary>
public class AreaTrackTarget(Rectangle2D area) : ITrackable
{
    /// <summary>
    /// Starts raised because the initializer of TargetArea fills the field without running the
    /// setter.
    /// </summary>
    private bool changed = true;

    public AreaTrackTarget(float x, float y, float width, float height) : this(new Rectangle2D(x, y, width, height)) { }

    public Rectangle2D TargetArea { get; set => (field, changed) = (value, true); } = area;

    public bool HasChanged(IWorld world)
    {
        var answer = changed;
        changed = false;
        return answer;
    }

    public bool IsTrackable() => true;
    public void Seed(NavGrid nav) => nav.Seed(TargetArea);
    public Vector2D Snap(Vector2D pos) => TargetArea.Snapped(pos);
}
