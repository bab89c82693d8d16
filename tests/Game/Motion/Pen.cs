/*
 * Joins a scene and a navigation grid of unit cells into a small world for the motion tests.
 * Obstacles go into both, since the grid learns of them only through the explicit cut. The methods
 * that flood reset the grid before they return, so floods do not mix; flags and dynamic costs are
 * what they leave behind.
 */
using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Motion.Navigation;
using Halvorn.Fennic.Motion.Navigation.Tracking;

namespace Halvorn.Tests.Game.Motion;

/// <summary>A piece of ground with a scene and a grid, to put barricades on.</summary>
internal sealed class Pen(int width, int height) : IWorld
{
    public NavGrid NavGrid { get; } = new(new(0, 0, width, height), 1);
    public Scene Scene { get; } = new SimpleScene();

    /// <summary>
    /// Takes cell numbers and samples the centre, so [4, 3] reads the node at (4.5, 3.5).
    /// </summary>
    public NavNode this[int x, int y] => NavGrid.Sample(new(x + 0.5f, y + 0.5f));

    public bool IsClean => NavGrid is { OpenNodes.Count: 0, FloodedRegion: null }
        && NavGrid.RawData.All(node => node is { Open: false, Previous: null, TotalCost: NavNode.NullCost });

    public Pen With(IBarricadeProvider obstacle)
    {
        Scene.Add(obstacle);
        GridOps.CutTransitionsFromBarricades(NavGrid, 0.5f, obstacle.Barricades);
        return this;
    }

    public Pen WithWall(LineSegment2D line) => With(new Barricade(BarricadeDescriptions.Barricade, line));

    /// <summary>Makes a seed region of all from where the place can be reached.</summary>
    /// <returns>Whether that was one already.</returns>
    public bool Flag(Vector2D place, int flag)
    {
        NavGrid.Seed(place);
        // The flood starts at the place but must follow links towards it, hence the reversed rule.
        NavGrid.Flood(LinkRequirement.Reverse);
        var known = GridOps.FlagFloodedNodesReachedBy(NavGrid, flag);
        NavGrid.Reset();
        return known;
    }

    public void MakeWaysDearAroundBodies()
    {
        GridOps.ResetDynamicCosts(NavGrid);
        // A seed starts with its distance from the body's inner circle, and cells within that
        // circle start at 0.
        foreach (var body in Scene.Bodies)
            NavGrid.Seed(body, static (node, body) => MathF.Max(node.Center.Distance(body.Center) - body.InnerRadius, 0));

        NavGrid.Flood(2.2f, 0);
        if (NavGrid.FloodedRegion is { } flooded) GridOps.ConvertFloodRegionToDynCost(NavGrid, flooded, 2.2f, 2.5f);
        NavGrid.Reset();
    }
}
