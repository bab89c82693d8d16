/*
 * Draws the state of crowd navigation as wire shapes into the world, for each stage of the current
 * instance. DrawGizmos goes through the stages and passes their grid, influences, barricades,
 * actors and trackers to one helper after another. It only reads the flags, which the options of
 * the page set. Positions on the floor are two-dimensional, and V3 lifts them to a given height
 * before they are drawn.
 */
using System.Numerics;
using Halvorn.Engine.Input;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Motion.Navigation;
using Halvorn.Fennic.Motion.Navigation.Tracking;
using Halvorn.Fennic.Motion.Stages;
using SkiaSharp;
using static Halvorn.Fennic.Motion.Stages.CrowdixUtils;

namespace Halvorn.Fennic.Debug.Pages.Crowds;

/// <content>What it draws into the park.</content>
public sealed partial class CrowdixDebugMode
{
    /// <summary>How much an arrow of one cell stands for.</summary>
    private const float ForcePerUnit = 20000, DynCostPerUnit = 8;

    /// <summary>What is weaker is no force to speak of.</summary>
    private const float LeastForce = 100;

    /// <summary>
    /// The farthest that a floor point may lie from the origin of the pointer's ray and still be
    /// sampled.
    /// </summary>
    private const float PointerReach = 100;

    public override void DrawGizmos()
    {
        foreach (var stage in Stages)
        {
            if (showNavGridCells) DrawCells(stage.NavGrid);
            if (showNavGridGradients) DrawGradients(stage.NavGrid);
            if (showDynamicCosts) DrawDynamicCosts(stage.NavGrid);
            if (showCharacterOrientation)
                foreach (var actor in stage.Actors) DrawArrow(UpsidePosV3(actor.Body), DirV3(actor.Body), SKColors.Red);
            if (showExternalInfluences) DrawInfluences(stage);
            // Trails and paths have no flag of their own: the tracker names chosen on the page
            // decide, through Shown.
            DrawTrails(stage);
            if (showBarricades)
                foreach (var barricade in stage.Scene.Barricades.SelectMany(static provider => provider.Barricades)) DrawBarricade(barricade);
            if (showActors)
                foreach (var actor in stage.Actors) DrawBody(actor);
            if (showNavSeeds)
                foreach (var seed in stage.NavSeeds) Wires.Sphere(V3(seed, 0), 0.75f, SKColors.Red);
            DrawPaths(stage);
        }
    }

    /// <summary>Red where nothing leads on, yellow where something does, green where everything does.</summary>
    private void DrawCells(NavGrid grid)
    {
        foreach (var centre in grid.CellsCenters)
        {
            var node = grid.Sample(centre);
            var open = node.Links.Count(static link => link.Cost > 0);
            // The seed test comes first, so a cell out of the chosen seed's reach is black
            // whatever its links are. For seed bit 4 and ReachedBySeeds 3, 4 & ~3 is 4 and the
            // cell is black; with bit 0 the test never holds. After that, of 8 links, 0 open ones
            // give red, 5 yellow and 8 green.
            var colour = (visualizedSeed & ~node.ReachedBySeeds) != 0 ? SKColors.Black
                : open == 0 ? SKColors.Red
                : open < node.Links.Length ? ColourOf(FontColor.Yellow) : SKColors.Lime;
            DrawSquare(V3(centre, 0), 0.9f * grid.Spacing, colour);
        }
    }

    private static void DrawGradients(NavGrid grid)
    {
        // Each open link gets a line over 0.4 of the way to its neighbour, so lines from both
        // sides leave a gap of a fifth between them and can be told apart. A node whose
        // ReachedBySeeds is 0 gets none.
        foreach (var node in grid.RawData)
        foreach (var link in node.Links)
            if (link is { Target: { } target, Cost: > 0 } && node.ReachedBySeeds >= 1)
                Wires.Line(V3(node.Center, 0), V3(node.Center + (target.Center - node.Center) * 0.4f, 0), Paint(LerpGreenRedBlue(0)));
    }

    private static void DrawDynamicCosts(NavGrid grid)
    {
        foreach (var centre in grid.CellsCenters)
        {
            var links = grid.Sample(centre).Links;
            // The index pairs a link with its direction, so Links has to keep the order of
            // NavNode.LinkDirections. A cost of 16 scales the direction by 16 / 8 = 2, and a cost
            // of 0 draws nothing.
            for (var i = 0; i < links.Length; i++)
                if (links[i].DynamicCost / DynCostPerUnit is var length and not 0)
                    DrawArrow(V3(centre, 0), V3(NavNode.LinkDirections[i] * length, 0), Paint(LerpRedGreen(length)));
        }
    }

    /// <summary>An arrow where something pushes, and a cross where nothing does.</summary>
    private static void DrawInfluences(Stage stage)
    {
        // Just the cells within the bounds of an influence are sampled, so cells outside get
        // neither arrow nor cross. Influences are not summed: where two overlap, each draws its
        // own mark on the cell.
        foreach (var influence in stage.Influences)
        foreach (var centre in stage.NavGrid.CellsCentersInRegion(influence.Bounds))
        {
            var force = influence.EvaluateAtPosition(new StaticPosition(centre));
            // The limit is tested on the unscaled force, and exactly 100 still gets the cross.
            // Scaling comes before DrawVector, which colours by length too: a force of 20000
            // arrives there as 1.
            if (force.Length > LeastForce) DrawVector(centre, 0.1f, force / ForcePerUnit);
            else
            {
                var middle = V3(centre, 0.1f);
                Wires.Line(middle + 0.1f * Vector3.UnitX, middle - 0.1f * Vector3.UnitX, SKColors.Blue);
                Wires.Line(middle - 0.1f * Vector3.UnitZ, middle + 0.1f * Vector3.UnitZ, SKColors.Blue);
            }
        }
    }

    private void DrawTrails(Stage stage)
    {
        foreach (var tracker in Shown<TrailsTracker>(stage))
        {
            // Reading Trails is what asks a tracker to work; CurrentTrails takes what is there. A
            // tracker that gives null is passed over.
            if ((asksTrackers ? tracker.Trails : tracker.CurrentTrails) is not { } trails) continue;
            foreach (var centre in trails.CellsCenters)
                if (trails.Sample(centre) is { IsNonZero: true } trail) DrawVector(centre, 0.3f, trail);
            // Under the pointer, cyan shows the smoothed sample and grey the plain one, for
            // comparison. Where the smoothed sample is zero, both are left out.
            if (PointerOnFloor() is not { } point || trails.SampleSmooth(point) is not { IsNonZero: true } smooth) continue;
            DrawArrow(V3(point, 0.1f), V3(smooth, 0), SKColors.Cyan);
            DrawArrow(V3(point, 0.1f), V3(trails.Sample(point), 0), SKColors.Gray);
        }
    }

    /// <summary>How near one can come, where one is pushed away, and where ways keep off.</summary>
    private static void DrawBarricade(Barricade barricade)
    {
        var (start, end) = (V3(barricade.Line.Start, 0), V3(barricade.Line.End, 0));
        // The radii are drawn round the two ends alone; between them only the middle line is
        // shown.
        foreach (var (radius, colour) in ((float, SKColor)[])
            [(barricade.InnerRadius, SKColors.Red), (barricade.OuterRadius, SKColors.Magenta), (barricade.NavigationInfluenceRadius, SKColors.White)])
        {
            Wires.Sphere(start, radius, colour);
            Wires.Sphere(end, radius, colour);
        }
        Wires.Line(start, end, SKColors.Magenta);
    }

    /// <summary>Cyan for one who gets along by himself.</summary>
    private static void DrawBody(Actor actor)
    {
        var (body, centre) = (actor.Body, V3(actor.Body.Center, 0));
        var colour = actor.Motion.Progressive ? SKColors.Cyan : ColourOf(FontColor.Yellow);
        Wires.Sphere(centre, body.InnerRadius, SKColors.Red);
        Wires.Sphere(centre, body.OuterRadius, colour);
        Wires.Line(centre, centre + DirV3(body), colour);
    }

    private void DrawPaths(Stage stage)
    {
        foreach (var tracker in Shown<PathTracker>(stage))
        {
            var nodes = tracker.Path.Nodes;
            // A path with fewer than two nodes draws nothing. The colours alternate so that each
            // inner node shows as a change: three nodes give one blue and one cyan piece.
            for (var i = 0; i + 1 < nodes.Count; i++)
                Wires.Line(V3(nodes[i], 0), V3(nodes[i + 1], 0), i % 2 == 0 ? SKColors.Blue : SKColors.Cyan);
        }
    }

    /// <summary>
    /// An empty choice means all trackers, not none. Names are matched first and OfType then drops
    /// other kinds, so one list of names serves trails and paths alike.
    /// </summary>
    private IEnumerable<T> Shown<T>(Stage stage) where T : Tracker => stage.Trackers
        .Where(tracker => shownTrackers.Count == 0 || shownTrackers.Contains(tracker.Key)).Select(static tracker => tracker.Value).OfType<T>();

    /// <summary>
    /// Null without a main camera, when the ray gives no ground point, or when that point is too
    /// far off. Callers have to test for it.
    /// </summary>
    private static Vector2D? PointerOnFloor() =>
        World.Current.System<RenderStage>().MainCamera?.Ray(World.Current.System<InputState>().Position) is { } ray
        && ray.Ground() is { } point && Vector3.Distance(ray.Origin, point) <= PointerReach ? V2(point) : null;

    private static void DrawVector(Vector2D from, float height, Vector2D way) =>
        DrawArrow(V3(from, height), V3(way, 0), Paint(LerpRedGreen(way.Length)));

    /// <summary>
    /// Expects parts from 0 to 1 and cuts off fractions: 0.5 becomes 127. W is dropped, so the
    /// colour is opaque.
    /// </summary>
    private static SKColor Paint(Vector4 colour) => new((byte)(colour.X * 255), (byte)(colour.Y * 255), (byte)(colour.Z * 255));
}
