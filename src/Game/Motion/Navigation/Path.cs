using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Navigation;

/// <summary>A way over the ground, as points in the order of walking.</summary>
public class Path
{
    /// <param name="Position">The nearest point of the path.</param>
    /// <param name="DistanceToGoal">From that point, along the path.</param>
    /// <param name="NodeIndex">Where the stretch begins that holds the point ahead, or the nearest if none was asked for.</param>
    public readonly record struct SnapResult(
        Vector2D Position, Vector2D AheadPosition, float DistanceToPath, float DistanceToGoal, int NodeIndex);

    public readonly struct DirectionIndexer(List<Vector2D> nodes)
    {
        public Vector2D this[int index] => index < 1 ? Vector2D.Zero : (nodes[index] - nodes[index - 1]).SafeNormalized();
    }

    public List<Vector2D> Nodes { get; } = [];

    /// <summary>In which direction each node is reached.</summary>
    public DirectionIndexer Directions => new(Nodes);

    public SnapResult SnapToPath(Vector2D pos)
    {
        if (Nodes.Count == 0) return default;

        var (nearest, distance, index) = (Nodes[0], Nodes[0].Distance(pos), 0);
        for (var i = 1; i < Nodes.Count; i++)
        {
            var snapped = new LineSegment2D(Nodes[i - 1], Nodes[i]).Snapped(pos);
            if (snapped.Distance(pos) < distance) (nearest, distance, index) = (snapped, snapped.Distance(pos), i - 1);
        }

        float toGoal = 0;
        for (var (i, from) = (index + 1, nearest); i < Nodes.Count; from = Nodes[i++]) toGoal += from.Distance(Nodes[i]);
        return new(nearest, Vector2D.Zero, distance, toGoal, index);
    }

    /// <summary>Also finds the point that lies so much further along; the path must not be empty.</summary>
    public SnapResult SnapToPath(Vector2D pos, float aheadDistance)
    {
        var snap = SnapToPath(pos);
        if (snap.DistanceToGoal < aheadDistance) return snap with { AheadPosition = Nodes[^1] };

        var (ahead, index) = (snap.Position, snap.NodeIndex);
        for (; aheadDistance > 0 && index + 1 < Nodes.Count; index++)
        {
            var next = Nodes[index + 1];
            var stretch = ahead.Distance(next);
            if (stretch >= aheadDistance)
            {
                ahead = CgMath.Lerp(ahead, next, aheadDistance / stretch);
                break;
            }

            (ahead, aheadDistance) = (next, aheadDistance - stretch);
        }

        return snap with { AheadPosition = ahead, NodeIndex = index };
    }
}
