using PathData = Halvorn.Fennic.Agents.Paths.PathFinder.PathData;

namespace Halvorn.Fennic.Agents.Paths;

/// <summary>The bookkeeping of a search. All finders share it, so no search may begin inside another.</summary>
internal sealed class PathSearch
{
    private const int UsualSize = 64;

    [ThreadStatic] private static PathSearch? shared;

    private readonly List<PathData> open = new(UsualSize);
    private readonly HashSet<NavRect> closed = new(UsualSize);

    /// <summary>Those of earlier searches are used again.</summary>
    private readonly List<PathData> records = new(UsualSize);

    private int used;

    public static PathSearch Begin(NavRect start)
    {
        var search = shared ??= new();
        search.Reset();
        search.Offer(start, null, 0, 0);
        return search;
    }

    /// <summary>The most promising rectangle that hasn't been looked at; of equals, the one that was reached first.</summary>
    public PathData? Next()
    {
        if (open.Count == 0) return null;
        var best = 0;
        for (var i = 1; i < open.Count; i++)
            if (open[i].F < open[best].F) best = i;
        var record = open[best];
        open.RemoveAt(best);
        closed.Add(record.Node);
        return record;
    }

    /// <summary>Spreads evenly to all sides, up to a number of steps from the start.</summary>
    public PathData? NextWithin(int steps)
    {
        var reached = Next();
        if (reached is null || reached.G >= steps) return reached;
        foreach (var neighbour in reached.Node.GetNeighbours()) Offer(neighbour, reached, reached.G + 1, 0);
        return reached;
    }

    /// <summary>Notes a way to a rectangle, unless one as good is known.</summary>
    public void Offer(NavRect node, PathData? from, float cost, float estimate)
    {
        if (closed.Contains(node)) return;
        var record = FindOpen(node);
        if (record?.G <= cost) return;
        if (record is null)
        {
            if (used == records.Count) records.Add(new());
            open.Add(record = records[used++]);
        }
        (record.Node, record.Predecessor, record.G, record.F) = (node, from, cost, cost + estimate);
    }

    private PathData? FindOpen(NavRect node)
    {
        foreach (var record in open)
            if (record.Node == node) return record;
        return null;
    }

    private void Reset()
    {
        // They would keep a park in memory that was left long ago.
        while (used > 0) records[--used].Node = null!;
        open.Clear();
        closed.Clear();
    }
}
