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
using Halvorn.Tests.Play.Harness;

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
        var things = game.ThingsToClick.ToDictionary(thing => thing, static thing =>
            (thing.Renderer as MeshRenderModule)?.TemplateInstance?.FindAllBelow<ModelRenderer>().ToList() ?? []);
        var (pointing, wrong) = (new Pointing(), new List<string>());
        for (var side = 0; side < 4; side++)
        {
            game.LookAt(31, 37);
            game.Run(1);
            game.Picture($"pointing-{side}");
            game.Service<IInputManager>().StartInputMode(pointing);
            for (var x = 200; x < 1100; x += 45)
            for (var y = 90; y < 640; y += 45)
            {
                Vector2 pixel = new(x, y);
                if (game.Host.World.System<CanvasStage>().At(pixel) is not null) continue;
                pointing.Found = null;
                game.Player.Down(pixel);
                game.Player.Up(pixel);
                if (!MayAnswer(pointing.Found, pixel))
                    wrong.Add($"From side {side}, {NameOf(pointing.Found)} answers at {pixel}, where {NameOf(SeenAt(pixel))} is seen.");
            }
            game.Service<IInputManager>().StopInputMode(InputModeStop.Cancel);
            game.Player.Drag(new(400, 300), new(800, 300), button: PointerButton.Right);
        }
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));

        // Where no thing is seen, whatever covers the ground answers.
        bool MayAnswer(GameEntity? found, Vector2 pixel) =>
            Around(pixel, Slack).Any(near => SeenAt(near) is { } seen ? seen == found : found?.Spatial.Occupies(CellAt(near)) != false)
            || SeenAt(pixel) is null && Around(pixel, Help).Any(near => SeenAt(near) == found);

        GameEntity? SeenAt(Vector2 pixel) => things
            .SelectMany(thing => thing.Value.Select(model => (Thing: thing.Key, Distance: DistanceTo(model, View.Ray(pixel)))))
            .Where(static model => model.Distance < float.MaxValue).OrderBy(static model => model.Distance).FirstOrDefault().Thing;
    }

    private static IEnumerable<Vector2> Around(Vector2 pixel, float reach) =>
        from x in new[] { 0, -reach, reach } from y in new[] { 0, -reach, reach } select pixel + new Vector2(x, y);

    private static Cell CellAt(Vector2 pixel) => ParkHeights.Under(View.Ray(pixel))!.Value.FromWorldToCell();

    private static string NameOf(GameEntity? thing) => thing is null ? "nothing" : TestGame.NameOf(thing);

    /// <summary>To the finest mesh, as it is drawn.</summary>
    private static float DistanceTo(ModelRenderer model, Ray ray)
    {
        var nearest = float.MaxValue;
        if (!model.Running || model.Mesh is not { } mesh || model.Bounds.Hit(ray) is null) return nearest;
        var (place, corners, triangles) = (model.Transform.ToWorld, mesh.Corners, mesh.Triangles);
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var (a, b, c) = (At(i), At(i + 1), At(i + 2));
            var normal = Vector3.Cross(b - a, c - a);
            var distance = Vector3.Dot(a - ray.Origin, normal) / Vector3.Dot(ray.Direction, normal);
            var point = ray.At(distance);
            if (distance > 0 && distance < nearest && Inside(a, b) && Inside(b, c) && Inside(c, a)) nearest = distance;

            bool Inside(Vector3 from, Vector3 to) => Vector3.Dot(Vector3.Cross(to - from, point - from), normal) >= 0;
        }
        return nearest;

        Vector3 At(int i)
        {
            var corner = corners[triangles[i]];
            return Vector3.Transform(model.Bones is { } bones ? Vector3.Transform(corner.Position, bones[corner.Bone]) : corner.Position, place);
        }
    }

    private sealed class Pointing : Dawdling
    {
        public GameEntity? Found { get; set; }

        public override void SetDown(bool down, Cell cell, GameEntity? entity) => Found ??= entity;
    }
}
