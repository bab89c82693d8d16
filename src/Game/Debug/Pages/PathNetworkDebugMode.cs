/*
 * Draws the path network of the current park as coloured squares, lines and arrows. The switches
 * on the page set three fields, and DrawGizmos reads them each time it draws. Heat and neighbours
 * are drawn per walkable rectangle, action spots once after those.
 */
using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;
using SkiaSharp;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Draws into the park where people can walk, what hangs together, and where there is something to do.</summary>
public sealed class PathNetworkDebugMode : AbstractDebugMode
{
    private const float HottestHeat = 10;

    private static readonly SKColor Yes = new(0, 255, 0), No = new(255, 0, 0);

    private bool drawGardenerHeat, drawNeighbours, drawActionSpots;

    public override string Name => "PathNetwork";
    public override string Description => "debug the PathNetwork";
    public override int Priority => 0;

    public override void PrintStaticContent(Sketch sketch)
    {
        drawNeighbours = sketch.Switch("Toggle Neighbours", drawNeighbours);
        drawActionSpots = sketch.Switch("Toggle Action Spots", drawActionSpots);
        drawGardenerHeat = sketch.Switch("Toggle Gardener Heat", drawGardenerHeat);
    }

    public override void PrintScrollViewContent(Sketch sketch) { }

    public override void DrawGizmos()
    {
        // Without a current park or a path manager there is nothing to draw.
        if (ServiceLocator.GetService<IInstanceManager>().Current?.PathManager is not { } paths) return;
        foreach (var rect in paths.GetNavRects())
        {
            if (drawGardenerHeat) DrawSquare(rect.Center, 4, ColourOf(rect.GetHeat(HeatInfluence.Gardener)));
            if (drawNeighbours) DrawNeighbours(rect);
        }
        if (!drawActionSpots) return;
        foreach (var spot in paths.GetActionSpots())
            DrawSquare(spot.Cell.ToWorldPos() + new Vector3(0.5f, 0, 0.5f), 1, spot.Occupied ? No : Yes);
    }

    /// <summary>Red where no gardener has been for long.</summary>
    internal static SKColor ColourOf(byte heat)
    {
        // Heat from 10 upwards counts as full. 0 gives pure red, 5 gives 128 of both red and
        // green, and 10 or 200 gives pure green.
        var share = MathF.Min(heat / HottestHeat, 1);
        return new((byte)MathF.Round((1 - share) * 255), (byte)MathF.Round(share * 255), 0);
    }

    private static void DrawNeighbours(NavRect rect)
    {
        // Lifts the lines a little off the ground, so that they do not lie in the same plane as
        // it. The area's Y becomes the world's Z.
        const float above = 0.03f;
        var area = rect.Area;
        Vector3 first = new(area.X, above, area.Y), right = new(area.X2, above, area.Y), far = new(area.X, above, area.Y2);
        var last = new Vector3(area.X2, above, area.Y2);
        DrawEdge(rect, NavDirection.Top, first, right);
        DrawEdge(rect, NavDirection.Left, first, far);
        DrawEdge(rect, NavDirection.Right, right, last);
        DrawEdge(rect, NavDirection.Bottom, far, last);

        var up = new Vector3(0, 0.1f, 0);
        // The second argument is a direction and not an end point. Since up is in it as well, an
        // arrow starts 0.1 above this centre and ends 0.2 above the neighbour's, so the arrows of
        // two rectangles that point at each other do not coincide.
        foreach (var neighbour in rect.GetNeighbours())
            DrawArrow(rect.Center + up, neighbour.Center - rect.Center + up, Yes, arrowHeadLength: 0.5f);
    }

    private static void DrawEdge(NavRect rect, NavDirection side, Vector3 from, Vector3 to) =>
        Wires.Line(from, to, rect.HasNeighbour(side) ? Yes : No);
}
