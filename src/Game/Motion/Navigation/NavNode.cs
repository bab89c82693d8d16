using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Navigation;

/// <summary>One cell of a <see cref="NavGrid"/>: its links, and what the current flood has found out about it.</summary>
public sealed class NavNode(Vector2D center)
{
    /// <summary>The total cost of a node that has not been reached.</summary>
    public const float NullCost = float.MaxValue;

    /// <summary>The steps to the neighbours, in the order of the links.</summary>
    internal static readonly Vector2D[] LinkOffsets =
        [Vector2D.Up, Vector2D.Right, Vector2D.Down, Vector2D.Left, new(1, -1), new(1, 1), new(-1, 1), new(-1, -1)];

    public static readonly Vector2D[] LinkDirections = [.. LinkOffsets.Select(offset => offset.Normalized())];

    /// <summary>For each link, the neighbour's that leads back.</summary>
    public static readonly int[] ReverseLinkIndices = [2, 3, 0, 1, 6, 7, 4, 5];

    public Vector2D Center { get; } = center;
    public Transition[] Links { get; } = new Transition[LinkOffsets.Length];

    /// <summary>A bit for each seed region from which it can be reached; all of them while there are no regions.</summary>
    public int ReachedBySeeds { get; set; } = -1;

    /// <summary>It waits in the queue of the flood.</summary>
    public bool Open { get; set; }

    /// <summary>Of the cheapest way from a seed that is known.</summary>
    public float TotalCost { get; set; } = NullCost;

    /// <summary>One step nearer to the seed on that way.</summary>
    public NavNode? Previous { get; set; }

    /// <returns>-1 if it is no neighbour.</returns>
    public int GetLink(NavNode navNode)
    {
        for (var i = 0; i < Links.Length; i++)
            if (Links[i].Target == navNode) return i;
        return -1;
    }

    public int GetEnabledLink(NavNode navNode) => GetLink(navNode) is >= 0 and var i && Links[i].Enabled ? i : -1;

    internal void Reset() => (Previous, TotalCost, Open) = (null, NullCost, false);

    internal void ResetDynamicCosts()
    {
        foreach (ref var link in Links.AsSpan()) link.DynamicCost = 0;
    }
}
