using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Spots;

namespace Halvorn.Fennic.Agents.Paths;

/// <summary>
/// Finds ways and spots in the path network, and keeps the result of its last search. One that is used again makes no garbage.
/// </summary>
public sealed class PathFinder
{
    private readonly Stack<NavRect> path = [];

    /// <summary>What the last <see cref="FindPositionInActionSpotRange"/> has found.</summary>
    public IActionSpot? ActionSpot { get; private set; }

    /// <summary>The route of the last search with both of its ends, the start on top. It is empty if nothing was found.</summary>
    public Stack<NavRect> GetPath() => path;

    public bool FindPath(NavRect? startNode, NavRect? endNode)
    {
        path.Clear();
        if (startNode is null || endNode is null) return false;
        var search = PathSearch.Begin(startNode);
        while (search.Next() is { } reached)
        {
            if (reached.Node == endNode)
            {
                Trace(reached);
                return true;
            }
            foreach (var neighbour in reached.Node.GetNeighbours())
                search.Offer(neighbour, reached, reached.G + Cost(reached.Node, neighbour), Cost(neighbour, endNode));
        }
        return false;

        static float Cost(NavRect from, NavRect to) => Vector3.DistanceSquared(from.Position, to.Position);
    }

    /// <summary>The spot that is free for somebody and the fewest steps away. The path leads to it.</summary>
    public T? FindActionSpot<T>(NavRect startNode, int maxDistance, GameEntity entity) where T : class, IActionSpot
    {
        path.Clear();
        var search = PathSearch.Begin(startNode);
        while (search.NextWithin(maxDistance) is { } reached)
        {
            if (FreeSpot<T>(reached.Node, entity) is not { } spot) continue;
            Trace(reached);
            return spot;
        }
        return null;
    }

    /// <summary>One of each rectangle that has a free one, the nearest first. The path leads to the last.</summary>
    public List<T> FindAllActionSpots<T>(NavRect startNode, int maxDistance, GameEntity entity) where T : class, IActionSpot
    {
        var (search, spots) = (PathSearch.Begin(startNode), new List<T>());
        PathData? last = null;
        while (search.NextWithin(maxDistance) is { } reached)
        {
            if (FreeSpot<T>(reached.Node, entity) is not { } spot) continue;
            spots.Add(spot);
            last = reached;
        }
        Trace(last);
        return spots;
    }

    /// <summary>For spots beside the paths: where somebody gets closest to the nearest one. The path leads there.</summary>
    /// <param name="range">In cells for the spot, and in steps for the way.</param>
    /// <returns>Zero if there is no spot.</returns>
    public Vector3 FindPositionInActionSpotRange<T>(NavRect startNode, int range, GameEntity entity, out T? spot)
        where T : class, IActionSpot
    {
        path.Clear();
        ActionSpot = spot = startNode.Manager?.GetNearestActionSpot<T>(entity, entity.Spatial.Cell, range);
        if (spot is null) return Vector3.Zero;

        var search = PathSearch.Begin(startNode);
        (PathData Record, float Distance) best = (null!, float.PositiveInfinity);
        while (search.NextWithin(range) is { } reached)
            if (Vector3.DistanceSquared(spot.WorldPos, reached.Node.Center) is var distance && distance < best.Distance)
                best = (reached, distance);
        Trace(best.Record);
        return best.Record.Node.GetClosestPointToPosition(spot.WorldPos);
    }

    /// <summary>The way out of a building. It goes over the same cells again and again, so the depth has to be small.</summary>
    public NearestStrollResult RectToNearestStroll(NavRect origin, int depth)
    {
        var result = new NearestStrollResult(null, -1);
        if (depth <= 0) return result;
        foreach (var neighbour in origin.GetNeighbours())
        {
            if (neighbour.StrollingArea) result = new(neighbour, depth);
            else if (result.depth < depth - 1 && RectToNearestStroll(neighbour, depth - 1) is var beyond && beyond.depth > result.depth)
                result = beyond;
        }
        return result;
    }

    private static T? FreeSpot<T>(NavRect rect, GameEntity entity) where T : class, IActionSpot
    {
        foreach (var spot in rect.GetActionSpots())
            if (spot is T { Occupied: false } wanted && wanted.MayInteract(entity)) return wanted;
        return null;
    }

    private void Trace(PathData? end)
    {
        path.Clear();
        for (var step = end; step is not null; step = step.Predecessor) path.Push(step.Node);
    }

    /// <param name="depth">What was left of it there.</param>
    public readonly record struct NearestStrollResult(NavRect? rect, int depth);

    /// <summary>How a search has got to a rectangle.</summary>
    internal sealed class PathData
    {
        /// <summary>What the whole way is thought to cost.</summary>
        public float F { get; set; }

        /// <summary>What the way up to here has cost.</summary>
        public float G { get; set; }

        public NavRect Node { get; set; } = null!;
        public PathData? Predecessor { get; set; }
    }
}
