using System.Numerics;

namespace Halvorn.Fennic.Rendering.Actors;

/// <summary>The way of an actor, step by step.</summary>
public sealed class Path
{
    /// <summary>Nearer than this, a place is no step of its own.</summary>
    private const float Near = 0.05f;

    public List<IPathNode> Nodes { get; } = [];

    /// <summary>As on a map: heights don't count.</summary>
    public float Length => Nodes.Zip(Nodes.Skip(1), static (from, to) => to.TargetPosition - from.TargetPosition)
        .Sum(static step => (step with { Y = 0 }).Length());

    public static Path Create(params ReadOnlySpan<Vector3> points)
    {
        var path = new Path();
        foreach (var point in points) path.JoinBack(point);
        return path;
    }

    public void JoinFront(Vector3 start)
    {
        if (Nodes is not [var first, ..] || first.Distance(start) > Near) Nodes.Insert(0, new WalkNode(start));
    }

    public void JoinBack(Vector3 target)
    {
        if (Nodes is not [.., var last] || last.Distance(target) > Near) Nodes.Add(new WalkNode(target));
    }

    /// <returns>None if it is the last, or not of this path.</returns>
    public IPathNode? GetNext(TeleportNode node) => Nodes.SkipWhile(other => other != node).ElementAtOrDefault(1);
}
