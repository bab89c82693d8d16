using System.Runtime.InteropServices;
using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Motion.Profiling;

namespace Halvorn.Fennic.Motion.Navigation;

// Seeding and flooding. The queue is first in, first out: a node whose cost improves simply queues again.
public partial class NavGrid
{
    public delegate float SeedCostFunc(NavNode node, Body body);

    private const int MaxVisits = 1_000_000;

    public Queue<NavNode> OpenNodes { get; } = [];

    /// <summary>What the floods since the last reset have touched.</summary>
    public Rectangle2D? FloodedRegion { get; private set; }

    /// <summary>Which share of the grid that is; -1 without a flood.</summary>
    public float FloodRatio => FloodedRegion is { } flooded && Region.Area > 0 ? flooded.Area / Region.Area : -1;

    /// <summary>Forgets seeds and flood; links and seed regions stay.</summary>
    public void Reset()
    {
        while (OpenNodes.TryDequeue(out var node)) node.Reset();
        foreach (var node in FloodedNodes()) node.Reset();
        FloodedRegion = null;
    }

    public void Seed(Vector2D seedPos) => Enqueue(Sample(seedPos), 0);

    public void Seed(Rectangle2D seedZone)
    {
        foreach (var node in SampleRegion(seedZone)) Enqueue(node, 0);
    }

    /// <summary>Seeds the nearest node of these seed regions, if there is one.</summary>
    public void SeedNearest(Vector2D seedPos, int seedMask)
    {
        if (SampleNearest(seedPos, seedMask) is { } node) Enqueue(node, 0);
    }

    /// <summary>Seeds the nodes that it stands on and a ring around them, which ends where it first meets the border.</summary>
    public void Seed(Body body, SeedCostFunc costFunc)
    {
        var footprint = SampleBody(body);
        foreach (var node in footprint) Enqueue(node, costFunc(node, body));

        foreach (var node in footprint)
        foreach (ref var link in node.Links.AsSpan())
        {
            if (link.Target is not { } neighbour) return;
            var cost = costFunc(neighbour, body);
            if (neighbour.Open && neighbour.TotalCost <= cost) continue;
            neighbour.Previous = node;
            Enqueue(neighbour, cost + link.DynamicCost);
        }
    }

    /// <summary>Turns the last flood around: the next one runs from the ring around its seeds into them, and nowhere else.</summary>
    public void ReverseSeed()
    {
        if (FloodedRegion is null) return;
        while (OpenNodes.TryDequeue(out var node)) node.Open = false;

        var flooded = FloodedNodes();
        foreach (var node in flooded)
            if (node.Previous is { Previous: null }) OpenNodes.Enqueue(node);

        // No flood can improve on a cost below zero.
        foreach (var node in flooded)
        {
            var wasSeed = node.Previous is null && node.TotalCost < NavNode.NullCost;
            node.Reset();
            if (!wasSeed) node.TotalCost = -1;
        }

        foreach (var node in OpenNodes) node.TotalCost = 0;
    }

    /// <summary>Finds the cheapest way from a seed to every node.</summary>
    /// <returns>The highest cost that it came across.</returns>
    public float Flood(LinkRequirement rules = LinkRequirement.Normal)
    {
        if (OpenNodes.Count == 0) return 0;
        Profiler.Push("Flood");

        float highest = 0;
        for (var visits = 0; visits < MaxVisits && Dequeue() is { } node; visits++)
        {
            if (node.TotalCost > highest) highest = node.TotalCost;
            var links = node.Links;
            for (var i = 0; i < links.Length; i++)
            {
                if (links[i].Target is not { } target) continue;
                var cost = links[i].Cost;
                if (rules != LinkRequirement.Normal)
                {
                    var back = target.Links[NavNode.ReverseLinkIndices[i]].Cost;
                    cost = rules == LinkRequirement.Reverse ? back : MathF.Min(cost, back);
                }

                if (cost >= 0) Offer(target, node, cost + node.TotalCost + links[i].DynamicCost);
            }
        }

        FloodedRegion = Region;
        Profiler.Pop();
        return highest;
    }

    /// <summary>Floods only as far as the cost allows.</summary>
    /// <returns>The highest cost that it came across.</returns>
    public float Flood(float maxTotalCost, float dynCostScale)
    {
        if (OpenNodes.Count == 0) return 0;

        var extent = StartExtent();
        float highest = 0;
        for (var visits = 0; visits < MaxVisits && Dequeue() is { } node; visits++)
        {
            if (node.TotalCost > highest) highest = node.TotalCost;
            extent.Cover(node.Center);
            foreach (ref var link in node.Links.AsSpan())
            {
                var total = link.DynamicCost * dynCostScale + (node.TotalCost + link.Cost);
                if (link is { Enabled: true, Target: { } target } && total <= maxTotalCost) Offer(target, node, total);
            }
        }

        FloodedRegion = extent.InCells(Spacing);
        return highest;
    }

    /// <summary>Floods until the goal cannot be reached more cheaply, and favours the straight line between it and the base.</summary>
    /// <param name="maxTotalCost">Each step also counts its distances to goal and base.</param>
    public bool FloodToGoal(NavNode? goal, Vector2D hBase, float maxTotalCost)
    {
        if (goal is null || OpenNodes.Count == 0) return false;
        if (OpenNodes.Contains(goal)) return true;
        if (SeedRegions() == 0) return false;

        var extent = StartExtent();
        var best = NavNode.NullCost;
        for (var visits = 0; visits < MaxVisits && Dequeue() is { } node; visits++)
        {
            extent.Cover(node.Center);
            foreach (ref var link in node.Links.AsSpan())
            {
                // Most offers fail even without the two distances, which are dear.
                if (link is not { Enabled: true, Target: { } target } || target.TotalCost < node.TotalCost + link.Cost + link.DynamicCost)
                    continue;

                var detour = target.Center.Distance(goal.Center) + target.Center.Distance(hBase);
                var total = detour + node.TotalCost + link.Cost + link.DynamicCost;
                if (total <= best && total <= maxTotalCost && Offer(target, node, total) && target == goal) best = total;
            }
        }

        while (OpenNodes.TryDequeue(out var node)) extent.Cover(node.Center);
        FloodedRegion = extent.InCells(Spacing);
        return best < NavNode.NullCost;
    }

    /// <summary>The seed regions that the queued nodes lie in.</summary>
    public int SeedRegions()
    {
        var regions = 0;
        foreach (var node in OpenNodes) regions |= node.ReachedBySeeds;
        return regions;
    }

    /// <summary>An offer as cheap as the one before wins.</summary>
    private bool Offer(NavNode target, NavNode from, float total)
    {
        if (target.TotalCost < total) return false;
        (target.Previous, target.TotalCost) = (from, total);
        if (!target.Open) Enqueue(target, total);
        return true;
    }

    private void Enqueue(NavNode node, float cost)
    {
        (node.TotalCost, node.Open) = (cost, true);
        OpenNodes.Enqueue(node);
    }

    private NavNode? Dequeue()
    {
        if (OpenNodes.TryDequeue(out var node)) node.Open = false;
        return node;
    }

    /// <summary>At least all that were flooded: from half of the grid on, picking them costs more than it saves.</summary>
    private ReadOnlySpan<NavNode> FloodedNodes() =>
        FloodedRegion is not { } flooded ? [] : FloodRatio < 0.5f ? CollectionsMarshal.AsSpan(SampleRegion(flooded)) : RawData;

    private Extent StartExtent() =>
        FloodedRegion is { } flooded ? new(flooded.TopLeft, flooded.BottomRight) : new(OpenNodes.Peek().Center, OpenNodes.Peek().Center);

    /// <summary>The box around the nodes of a flood.</summary>
    private struct Extent(Vector2D min, Vector2D max)
    {
        public void Cover(Vector2D p)
        {
            if (p.X < min.X) min.X = p.X;
            if (p.Y < min.Y) min.Y = p.Y;
            if (p.X > max.X) max.X = p.X;
            if (p.Y > max.Y) max.Y = p.Y;
        }

        public readonly Rectangle2D InCells(float spacing)
        {
            var box = Rectangle2D.FromPoints(min, max);
            box.ExpandToGrid(spacing);
            return box;
        }
    }
}
