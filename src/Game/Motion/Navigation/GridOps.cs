using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Navigation;

/// <summary>Writes barricades, bodies and regions into a <see cref="NavGrid"/>, and reads ways out of its flood.</summary>
public static class GridOps
{
    /// <summary>The cosine of 120°: a link that leads less far away from a barricade is cut.</summary>
    private const float CutCone = -0.5f;

    private const int MaxTraceSteps = 1_000_000;

    /// <summary>The length of each link, in cells.</summary>
    public static readonly float[] LinkWeights = [.. NavNode.LinkOffsets.Select(offset => offset.Length)];

    /// <summary>Leaves the nodes beside a barricade only the links that lead away from it.</summary>
    /// <param name="narrowness">Has no effect: the cone is fixed.</param>
    public static void CutTransitionsFromBarricades(NavGrid navGrid, float narrowness, IEnumerable<Barricade> barricades)
    {
        foreach (var barricade in barricades)
        foreach (var node in navGrid.SampleBarricadeInfluence(barricade))
        {
            var blocked = barricade.ContactSides switch
            {
                // For a node right on the barricade this is zero, and it loses all its links.
                Barricade.Sides.Both => barricade.Line.SnapDelta(node.Center).SafeNormalized(),
                Barricade.Sides.Right => barricade.Line.Direction.OrthogonalizedClockwise(),
                _ => barricade.Line.Direction.OrthogonalizedCounterClockwise(),
            };

            for (var i = 0; i < node.Links.Length; i++)
                if (NavNode.LinkDirections[i].Dot(blocked) > CutCone) node.Links[i].Cost = Transition.Disabled;
        }
    }

    /// <summary>Makes it dearer to leave a node, once for each cut link that leads to it, so that ways keep clear of barricades.</summary>
    public static void AddLocalCutTransitionsCostPenalty(NavGrid navGrid, float penalty)
    {
        foreach (var node in navGrid.RawData)
        foreach (var cut in node.Links)
        {
            if (cut is not { Enabled: false, Target: { } target }) continue;
            foreach (ref var link in target.Links.AsSpan())
                if (link.Enabled) link.Cost += penalty;
        }
    }

    /// <summary>Turns a flood into dynamic costs that fall from the scale at its seeds to nothing at the maximum cost.</summary>
    public static void ConvertFloodRegionToDynCost(NavGrid source, Rectangle2D region, float maxCost, float scale)
    {
        if (maxCost <= 0) return;
        var slope = scale * 0.5f / maxCost;
        foreach (var node in source.SampleRegion(region))
        {
            if (node.TotalCost == NavNode.NullCost) continue;
            var links = node.Links;
            for (var i = 0; i < links.Length; i++)
            {
                if (links[i].Target is { } target && target.TotalCost < maxCost)
                    links[i].DynamicCost = MathF.Max(scale - slope * (node.TotalCost + target.TotalCost), 0) * LinkWeights[i];
            }
        }
    }

    public static void ResetDynamicCosts(NavGrid navGrid)
    {
        foreach (var node in navGrid.RawData) node.ResetDynamicCosts();
    }

    public static void ResetDynamicCosts(NavGrid navGrid, Rectangle2D region)
    {
        foreach (var node in navGrid.SampleRegion(region)) node.ResetDynamicCosts();
    }

    /// <summary>Makes the flooded nodes a seed region.</summary>
    /// <returns>Whether it stopped because the flood had run into a region that was there already.</returns>
    public static bool FlagFloodedNodesReachedBy(NavGrid navGrid, int seedFlag)
    {
        foreach (var node in navGrid.RawData)
        {
            if (node.TotalCost >= NavNode.NullCost) continue;
            if (node.ReachedBySeeds >= 1) return true;
            node.ReachedBySeeds = seedFlag;
        }

        return false;
    }

    /// <summary>Every node on the way from the start to the seed, without the seed.</summary>
    public static Path TracePath(NavGrid grid, NavNode traceStart)
    {
        var path = new Path();
        for (var node = traceStart; node.Previous is not null; node = node.Previous) path.Nodes.Add(node.Center);
        return path;
    }

    /// <summary>The way from the start to the seed, with the seed, but without the nodes after which it goes on as before.</summary>
    public static void TraceTightPath(NavGrid grid, NavNode traceStart, Path result)
    {
        var nodes = result.Nodes;
        nodes.Clear();
        if (traceStart.Previous is not { } b) return;

        nodes.Add(traceStart.Center);
        if (b.Previous is not { Previous: { } d } c)
        {
            nodes.Add(b.Center);
            if (b.Previous is { } seed) nodes.Add(seed.Center);
            return;
        }

        var (a, skip) = (traceStart, false);
        for (var steps = 1; ; steps++)
        {
            if (!skip) nodes.Add(b.Center);
            Vector2D before = b.Center - a.Center, between = c.Center - b.Center, after = d.Center - c.Center;
            skip = before.Dot(after) > 0 && before.Dot(between) > 0 && before.Cross(after) == 0;

            if (steps == MaxTraceSteps || d.Previous is not { } next) break;
            (a, b, c, d) = (b, c, d, next);
        }

        nodes.Add(c.Center);
        nodes.Add(d.Center);
    }
}
