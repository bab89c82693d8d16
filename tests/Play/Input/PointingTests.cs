/*
 * Compares who answers a press with what is really drawn at that pixel. WrongAnswers lays a grid
 * of points over part of the screen, presses at each one not covered by the canvas, and hears the
 * answer through the Pointing input mode. SeenAt works out the expected answer independently by
 * sending a ray through the triangles of the models, and MayAnswer allows for near misses. The
 * tests gather the wrong answers as sentences and fail with the whole list, so one run shows them
 * all.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Tests.Play.Enclosures;
using Halvorn.Tests.Play.Harness;
using Halvorn.Tests.Play.Placing;
using SkiaSharp;

namespace Halvorn.Tests.Play.Input;

/// <summary>What is drawn under the pointer answers, and not what stands before or beside it.</summary>
public sealed class PointingTests : PlayTest
{
    /// <summary>Pixels. So near to its edge, a thing may still answer for its neighbour, and a small one for the ground.</summary>
    private const float Slack = 8, Help = 24;

    private static CameraView View => ParkInputComponent.Instance.CameraComponent.View;

    [Fact]
    public void Among_houses_and_trees_what_is_seen_answers_from_every_side()
    {
        game.Start(player => player.Level(30).Cleared().WithoutEnclosures()
            .Place("building_employees", 28, 28).Place("deco_bench_wood", 30, 27)
            .Place("deco_flower_tulip", 29, 36).Place("deco_flower_daisy", 34, 36)
            .Place("building_treasure_chest", 31, 41).Place("deco_flower_tulip", 30, 41).Place("deco_flower_tulip", 31, 40)
            .Place("building_store_ice_small", 28, 44).Place("deco_tree_birch", 32, 44).Place("deco_lantern_garden", 30, 43)
            .Place("deco_fountain_small", 28, 37).Place("deco_tree_oak", 32, 37));
        var wrong = new List<string>();
        for (var side = 0; side < 4; side++)
        {
            game.LookAt(31, 37);
            game.Run(1);
            game.Picture($"pointing-{side}");
            // The grid has 20 columns and 13 rows, so up to 260 points are tried from a side.
            wrong.AddRange(WrongAnswers(game.ThingsToClick, new(200, 90, 1100, 640), step: 45)
                .Select(answer => $"From side {side}, {answer}"));
            // Dragging with the right button turns the view for the next round.
            game.Player.Drag(new(400, 300), new(800, 300), button: PointerButton.Right);
        }
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    [Fact]
    public void In_a_sea_basin_all_that_is_seen_under_water_answers_also_when_it_has_just_been_placed_or_moved()
    {
        const int X = 22, Y = 22;
        string[] furnishings =
            ["object_lair_water", "object_toy_water", "object_clean_water", "object_trough_water", "object_deco_water_1"];
        game.Start(player =>
        {
            player.Level(60).In("park_zaz_ocean").Cleared().WithoutEnclosures().With(static self => self.Park.Decorations.Clear())
                .Enclosure("enclosure_water_small", X, Y);
            Array.ForEach(furnishings, thing => player.Stock(thing));
        });
        game.Go("park_zaz_ocean");
        foreach (var (index, furnishing) in furnishings.Index())
        {
            // Two columns three cells apart and rows two cells apart: the five things go to (24,
            // 23), (27, 23), (24, 25), (27, 25) and (24, 27).
            game.Build(furnishing, X + 2 + index % 2 * 3, Y + 1 + index / 2 * 2);
            // Picking the thing up right after it was built shows that it answers in its new
            // place. Confirming sets it down again, so by the time of the grid it has also been
            // moved.
            Assert.Same(game.PickUp(game.Thing(furnishing)), game.Ghost);
            game.Click("ConfirmButton");
        }
        game.LookAt(X + 4, Y + 4);
        game.Run(1);
        game.Picture("pointing-basin");
        var wrong = WrongAnswers(furnishings.Select(game.Thing), new(400, 150, 880, 570), step: 20);
        // Each bubble of the shower is so small that all of it is near an edge.
        var foot = View.ToScreen(game.Thing("object_clean_water").Spatial.CenterCell.CenterWorldPos());
        // An empty rectangle at the foot grows by 20 to either side and by 40 up and down. At a
        // step of 5 that makes 8 by 16 points.
        var bubbles = SKRectI.Inflate(SKRectI.Create((int)foot.X, (int)foot.Y, 0, 0), 20, 40);
        wrong.AddRange(WrongAnswers(furnishings.Select(game.Thing), bubbles, step: 5, slack: 2));
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    /// <summary>Points all over a part of the screen.</summary>
    private List<string> WrongAnswers(IEnumerable<GameEntity> clickable, SKRectI part, int step, float slack = Slack)
    {
        // The models are gathered once, before the first press. A thing without a mesh module gets
        // an empty list and so counts as not seen.
        var things = clickable.ToDictionary(thing => thing, static thing =>
            (thing.Renderer as MeshRenderModule)?.TemplateInstance?.FindAllBelow<ModelRenderer>().ToList() ?? []);
        var (pixel, wrong) = (Vector2.Zero, new List<string>());
        // The callback reads pixel when the answer comes, so pixel has to be set before the press.
        game.Service<IInputManager>().StartInputMode(new Pointing(found =>
        {
            // An answer passes if, at one of nine points within the slack, the same thing is seen,
            // or nothing is seen and the answer is null or occupies the ground there. If nothing
            // is seen at the pixel itself, a thing seen up to 24 pixels away along either axis may
            // answer too.
            if (!MayAnswer(found)) wrong.Add($"{NameOf(found)} answers at {pixel}, where {NameOf(SeenAt(pixel))} is seen.");
        }));
        for (var x = part.Left; x < part.Right; x += step)
        for (var y = part.Top; y < part.Bottom; y += step)
        {
            pixel = new(x, y);
            // Here something on the canvas would take the press instead of the park.
            if (game.Host.World.System<CanvasStage>().At(pixel) is not null) continue;
            game.Player.Down(pixel);
            game.Player.Up(pixel);
        }
        game.Service<IInputManager>().StopInputMode(InputModeStop.Cancel);
        return wrong;

        // Where no thing is seen, whatever covers the ground answers.
        bool MayAnswer(GameEntity? found) =>
            Around(pixel, slack).Any(near => SeenAt(near) is { } seen ? seen == found : found?.Spatial.Occupies(CellAt(near)) != false)
            || SeenAt(pixel) is null && Around(pixel, Help - Slack).SelectMany(static near => Around(near, Slack)).Any(near => SeenAt(near) == found);

        // The nearest hit wins, as it hides what lies behind. Without a hit, the default tuple
        // gives null.
        GameEntity? SeenAt(Vector2 pixel) => things
            .SelectMany(thing => thing.Value.Select(model => (Thing: thing.Key, Distance: DistanceTo(model, View.Ray(pixel)))))
            .Where(static model => model.Distance < float.MaxValue).OrderBy(static model => model.Distance).FirstOrDefault().Thing;
    }

    /// <summary>
    /// Gives the pixel itself and eight points around it. For (100, 100) and a reach of 8, x and y
    /// each take 100, 92 and 108.
    /// </summary>
    private static IEnumerable<Vector2> Around(Vector2 pixel, float reach) =>
        from x in new[] { 0, -reach, reach } from y in new[] { 0, -reach, reach } select pixel + new Vector2(x, y);

    /// <summary>
    /// Throws if the ray finds no ground, so the grids have to stay over the park.
    /// </summary>
    private static Cell CellAt(Vector2 pixel) => ParkHeights.Under(View.Ray(pixel))!.Value.FromWorldToCell();

    private static string NameOf(GameEntity? thing) => thing is null ? "nothing" : TestGame.NameOf(thing);

    /// <summary>To the finest mesh, as it is drawn.</summary>
    private static float DistanceTo(ModelRenderer model, Ray ray)
    {
        // The largest float stands for no hit, and SeenAt filters it out.
        var nearest = float.MaxValue;
        // The bounds spare the walk through the triangles for models that the ray misses
        // altogether.
        if (!model.Running || model.Mesh is not { } mesh || model.Bounds.Hit(ray) is null) return nearest;
        var (place, corners, triangles) = (model.Transform.ToWorld, mesh.Corners, mesh.Triangles);
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var (a, b, c) = (At(i), At(i + 1), At(i + 2));
            // The normal is left at its own length, which cancels out in the division below. If
            // the ray runs parallel to the triangle, the division gives infinity or NaN, and the
            // comparisons turn both away.
            var normal = Vector3.Cross(b - a, c - a);
            var distance = Vector3.Dot(a - ray.Origin, normal) / Vector3.Dot(ray.Direction, normal);
            var point = ray.At(distance);
            if (distance > 0 && distance < nearest && Inside(a, b) && Inside(b, c) && Inside(c, a)) nearest = distance;

            // The point has to lie on the inner side of all three edges. As the normal comes from
            // the same corners, the order they run in does not matter, and a triangle seen from
            // behind counts as well.
            bool Inside(Vector3 from, Vector3 to) => Vector3.Dot(Vector3.Cross(to - from, point - from), normal) >= 0;
        }
        return nearest;

        Vector3 At(int i)
        {
            var corner = corners[triangles[i]];
            // The bone moves the corner into its present pose first, and only then does the
            // model's transform place it in the world. The other way round, an animated model
            // would be tested where it is not drawn.
            return Vector3.Transform(model.Bones is { } bones ? Vector3.Transform(corner.Position, bones[corner.Bone]) : corner.Position, place);
        }
    }

    /// <summary>Hears at once who answers: an animal swims on.</summary>
    private sealed class Pointing(Action<GameEntity?> answered) : Dawdling
    {
        public override void SetDown(bool down, Cell cell, GameEntity? entity)
        {
            // The release calls this too, and would otherwise count the answer twice.
            if (down) answered(entity);
        }
    }
}
