/*
 * Checks the helpers that relate the park's world to canvases and cells, and two further pieces:
 * the cloning of cameras and the turning of objects. The tests build what they need in the world
 * of a GameScreen and compare with places worked out by hand. Canvas places are counted from the
 * middle of the canvas and rounded, since projection leaves small fractions.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Ui.Kit.Effects;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Tests.Game.Ui.Kit;

public sealed class PlacesTests : IDisposable
{
    private readonly GameScreen screen = new();

    [Fact]
    public void Things_of_the_park_are_found_on_a_canvas()
    {
        var camera = screen.World.Create("Camera").Add<CameraView>();
        // The camera stands at X 10, so a point straight ahead at X 10 must land in the middle of
        // the canvas, not to its right.
        camera.Transform.Position = new(10, 0, 0);
        var canvas = screen.World.Create("UI_Ingame").Add(new CanvasRoot { Reference = new(640, 360) });
        screen.Wait();

        Assert.Equal(Vector2.Zero, Rounded(WorldGUIUtils.World2UIPosition(new(10, 0, 30), "UI_Ingame")));
        // The ray leaves through the right edge at half height, so every point on it lies half the
        // reference width from the middle: 640 / 2 = 320.
        var edge = camera.ViewportRay(new(1, 0.5f)).At(20);
        Assert.Equal(new Vector2(320, 0), Rounded(WorldGUIUtils.World2UIPosition(edge, "UI_Ingame")));
        Assert.Equal(new Vector2(100, 50), WorldGUIUtils.ScaledToCanvas(new(200, 100), "UI_Ingame"));
        Assert.Equal(new Vector2(200, 100), WorldGUIUtils.ScaledToScreen(new(100, 50), "UI_Ingame"));

        // A canvas that is switched off is still found by its name. Once destroyed it must be gone
        // at once, as no frame passes before the next lookup.
        canvas.Object.ActiveSelf = false;
        Assert.Same(canvas, WorldGUIUtils.GetCanvas("UI_Ingame"));
        canvas.Object.Destroy();
        var error = Assert.Throws<InvalidOperationException>(() => WorldGUIUtils.GetCanvas("UI_Ingame"));
        Assert.Equal("canvas named 'UI_Ingame' not found", error.Message);
    }

    [Fact]
    public void Cells_lie_in_the_world()
    {
        // Height is ignored and fractions are dropped: 3.9 and 12.2 give cell 3, 12. Just outside
        // the grid, -0.5 gives 0 and not -1. Assert.Same also demands one shared instance per
        // cell.
        Assert.Same(Cell.GetCell(3, 12), new Vector3(3.9f, 7, 12.2f).FromWorldToCell());
        Assert.Same(Cell.GetCell(0, 0), new Vector3(-0.5f, 0, -0.5f).FromWorldToCell());
        var cell = Cell.GetCell(4, 25);
        Assert.Equal((new Vector3(4, 0, 25), new Vector3(4.5f, 0.25f, 25.5f)), (cell.ToWorldPos(), cell.CenterWorldPos()));
        Assert.Equal((true, false), (cell.InPark(), Cell.GetCell(4, 19).InPark()));
    }

    [Fact]
    public void Copied_camera_draws_into_a_picture_of_its_own()
    {
        var camera = screen.World.Create("Camera").Add(new CameraView { Target = new(256, 128), FieldOfView = 40 });
        // The copy takes over the settings and the size of the target but needs a target of its
        // own, or both cameras would draw into the same picture.
        var copy = EntityCloner.Clone("Lion", camera, Vector3.One, Quaternion.Identity);
        Assert.Equal(("Lion", 40f, Vector3.One), (copy.Object.Name, copy.FieldOfView, copy.Transform.Position));
        Assert.Equal((256, 128), (copy.Target!.Width, copy.Target.Height));
        Assert.NotSame(camera.Target, copy.Target);
    }

    [Fact]
    public void Things_turn_around_their_own_axes()
    {
        var thing = screen.World.Create("Wheel").Add(new RotateObject { DegreesPerSecond = 90, AxisFactor = Vector3.UnitX }).Object;
        screen.Wait();
        screen.Wait(1);
        // A quarter turn around X takes forward from +Z to -Y. The tolerance of 0.05 accepts about
        // 72 to 108 degrees, which leaves room for frames that don't add up to exactly one second.
        Assert.Equal(-1, thing.Transform.Forward.Y, 0.05f);
    }

    public void Dispose() => screen.Dispose();

    private static Vector2 Rounded(Vector2 place) => new(MathF.Round(place.X), MathF.Round(place.Y));
}
