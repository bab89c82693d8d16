using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Navigation;

/// <summary>The ground of an enclosure as nodes linked to their eight neighbours, over which ways are found by flooding.</summary>
/// <remarks>It holds one flood at a time: reset, seed, flood, read the nodes, and reset again.</remarks>
public partial class NavGrid : Grid<NavNode>
{
    private readonly List<NavNode> sampledNodes = [];

    public NavGrid(Rectangle2D region, float spacing) : base(region, spacing)
    {
        foreach (var center in CellsCenters) Chart(center, new(center));

        LinkKernel = [.. NavNode.LinkOffsets.Select(offset => offset * spacing)];
        foreach (var node in RawData)
        for (var i = 0; i < LinkKernel.Length; i++)
            node.Links[i] = Link(node, SampleOrDefault(node.Center + LinkKernel[i]));
    }

    /// <summary>From a centre to those of its neighbours, in the order of the links.</summary>
    public Vector2D[] LinkKernel { get; }

    public int CellID(Vector2D pos) => CellIndexClamped(pos);

    /// <summary>The distance in cells.</summary>
    public float GetBaseCost(NavNode from, NavNode to) => from.Center.Distance(to.Center) / Spacing;

    /// <summary>Mends every cut link and forgets penalties, dynamic costs and seed regions.</summary>
    public void Clear()
    {
        foreach (var node in RawData)
        {
            node.ReachedBySeeds = -1;
            foreach (ref var link in node.Links.AsSpan()) link = Link(node, link.Target);
        }
    }

    /// <summary>Gives all nodes the same seed regions and forgets the dynamic costs.</summary>
    public void Wipe(short defaultFlags)
    {
        foreach (var node in RawData)
        {
            node.ReachedBySeeds = defaultFlags;
            node.ResetDynamicCosts();
        }
    }

    public NavNode? SampleNearest(Vector2D pos, Predicate<NavNode> filter) =>
        SampleNearest(pos, filter, static (node, accepts) => accepts(node));

    /// <summary>Among the nodes of these seed regions.</summary>
    public NavNode? SampleNearest(Vector2D pos, int seedMask) =>
        SampleNearest(pos, seedMask, static (node, mask) => (node.ReachedBySeeds & mask) != 0);

    /// <summary>The nodes that it stands on, in a list that the next call fills anew.</summary>
    public List<NavNode> SampleBody(ISoftCircle body)
    {
        sampledNodes.Clear();
        foreach (var node in SampleRegion(body.CalculateAABB(0)))
            if (body.Overlaps(node.Center, CellRadius)) sampledNodes.Add(node);
        return sampledNodes;
    }

    public IEnumerable<NavNode> SampleBarricadeInfluence(Barricade barr) =>
        SampleRegion(barr.CalculateInfluenceAABB(0)).FindAll(node => barr.InfluenceOverlaps(node.Center, barr.NavigationInfluenceRadius));

    /// <summary>Searches the rims of growing squares, until none can hold a nearer node.</summary>
    public NavNode? SampleNearest<TFilter>(Vector2D pos, TFilter filter, Func<NavNode, TFilter, bool> accepts)
    {
        if (pos.IsVoid) return null;
        pos = Region.Snapped(pos);
        NavNode? nearest = null;
        var best = NavNode.NullCost;
        for (var square = new Rectangle2D(pos, Vector2D.Zero); CellCount > 0 && square.Width / 2 <= best; square.Expand(Spacing))
        {
            var cells = RegionIndicesClamped(square);
            for (var step = 0; step < PerimeterLength(cells); step++)
            {
                var node = OnPerimeter(cells, step);
                if (accepts(node, filter) && node.Center.Distance(pos) is var distance && distance < best)
                    (nearest, best) = (node, distance);
            }

            if (square.Contains(Region)) break;
        }

        return nearest;
    }

    private Transition Link(NavNode from, NavNode? to) => new(to, to is null ? Transition.Disabled : GetBaseCost(from, to));
}
