/*
 * Moves the camera from the park down to the side of an enclosure and checks where it stands, how
 * far it slides and what is left when the view ends. Each test starts FrontViewInputMode itself
 * instead of clicking its way there, and gives the camera time before measuring. The bounds of the
 * occupied cells serve as the measure: their X is the world's X, and their Y is the world's Z.
 * Both the plain way out and the sudden ones end in AssertAllIsBack, which looks at input, canvas,
 * layers, camera and pins.
 */
using System.Numerics;
using Halvorn.Core.Input;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.FrontView;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Tests.Play.FrontView;

/// <summary>The look into an enclosure from its side.</summary>
public sealed class FrontViewTests : PlayTest
{
    private const string Meadow = "enclosure_grass_small";

    private static CameraComponent Camera => ParkInputComponent.Instance.CameraComponent;
    private IInputManager Input => game.Service<IInputManager>();

    [Theory]
    [InlineData(0, 0)]
    [InlineData(170, 180)]
    public void The_camera_goes_along_the_side_that_the_player_sees_and_comes_back(float turn, float yaw)
    {
        game.Start(player => player.Place("animal_rabbit", 32, 42));
        Camera.Rotate(turn, tween: false);
        var (position, forward, zoom) = (Camera.Transform.Position, Camera.Transform.Forward, Camera.Zoom);
        var cells = game.Thing(Meadow).Spatial.OccupiedCells.Bounds;
        Input.StartInputMode(new FrontViewInputMode(game.Thing(Meadow)));
        game.Run(1);
        game.Picture($"front-view-{yaw}");
        var eye = Camera.Transform.Position;
        // The remainder treats full turns as nothing: an angle of -180 against a yaw of 180 gives
        // -360, and that counts as 0.
        Assert.Equal(0, MathF.IEEERemainder(Camera.Transform.Angles.Y - yaw, 360), 0.1f);
        Assert.Equal(10, Camera.Transform.Angles.X, 0.1f);
        Assert.True(yaw == 0 ? eye.Z < cells.Y : eye.Z > cells.Y2);
        Assert.False(game.CanClick("MenuToggleButton"));

        game.Player.Drag(new(200, 100), new(1100, 300));
        game.Player.Turn(new(640, 360), -5);
        game.Run(0.5);
        // The camera stops 4 short of either end. The missing hundredth allows for rounding.
        Assert.InRange(Camera.Transform.Position.X, cells.X + 3.99f, cells.X2 - 3.99f);
        // X is taken from the present position, so only height and distance are compared. Neither
        // the drag nor the Turn may change them.
        Assert.Equal(0, (Camera.Transform.Position - eye with { X = Camera.Transform.Position.X }).Length(), 0.01f);

        game.Click("Close");
        // Comes before the comparisons because it waits for the camera to return. It tries out the
        // zoom too, but takes that back.
        AssertAllIsBack();
        Assert.Equal(0, Vector3.Distance(position, Camera.Transform.Position), 0.2f);
        Assert.Equal(0, Vector3.Distance(forward, Camera.Transform.Forward), 0.01f);
        Assert.Equal(zoom, Camera.Zoom, 0.01f);
    }

    [Fact]
    public void Before_a_wide_front_that_is_turned_the_camera_goes_from_one_end_to_the_other()
    {
        const string wide = "enclosure_grass_large";
        game.Start(player => player.Place(wide, 24, 24, rotation: 90));
        var cells = game.Thing(wide).Spatial.OccupiedCells.Bounds;
        Input.StartInputMode(new FrontViewInputMode(game.Thing(wide)));
        game.Run(1);
        var eye = Camera.Transform.Position;
        // The turned front runs along Z, so the camera may stand on either side in X. Wherever it
        // stands, it has to look towards the enclosure from outside.
        Assert.True(Camera.Transform.Forward.X > 0 ? eye.X < cells.X : eye.X > cells.X2);

        // Which drag leads to which end depends on the side the camera stands on, so the ends are
        // compared as smallest and largest.
        var ends = new[] { Slide(100, 1200), Slide(1200, 100) };
        Assert.Equal(cells.Y + 4, ends.Min(), 0.05f);
        Assert.Equal(cells.Y2 - 4, ends.Max(), 0.05f);
        Assert.Equal(eye.X, Camera.Transform.Position.X, 0.01f);

        float Slide(int from, int to)
        {
            game.Player.Drag(new(from, 150), new(to, 150));
            return Camera.Transform.Position.Z;
        }
    }

    [Theory]
    [InlineData("escape", 1)]
    [InlineData("escape", 0.1)]
    [InlineData("another mode", 1)]
    [InlineData("journey", 0.1)]
    [InlineData("error", 1)]
    public void However_it_ends_all_is_back(string end, double after)
    {
        game.Start(player => player.Park("park_nocta"));
        Input.StartInputMode(new FrontViewInputMode(game.Thing(Meadow)));
        game.Run(after);
        switch (end)
        {
            case "escape": game.Player.Press(Key.Escape); break;
            case "another mode": Input.StartInputMode(null); break;
            case "journey": game.Go("park_nocta"); break;
            case "error": game.BreakDown(); break;
        }
        AssertAllIsBack();
    }

    private void AssertAllIsBack()
    {
        game.Run(2);
        Assert.True(Input.IsDefaultInputMode());
        Assert.Null(game.Host.World.System<CanvasStage>().Front);
        Assert.Equal(Layers.Everything, Camera.View.Layers);
        // These bounds tell the park's view from the side view, which looks down by only 10
        // degrees.
        Assert.True(Camera.View.Near < 1 && Camera.Transform.Angles.X > 30 && Camera.Transform.Position.Y > 15);
        Assert.True(PinUIRenderManager.Instance!.NormalSortingPinLayer.Active);
        Assert.True(game.CanClick("MenuToggleButton"));
        var zoom = Camera.Zoom;
        // A camera that looks right could still be deaf to the player, so the zoom is tried and
        // then set back by the same difference.
        game.Player.Turn(new(640, 360), 3);
        game.Run(0.2);
        Assert.True(Camera.Zoom > zoom);
        Camera.ZoomBy(zoom - Camera.Zoom);
    }
}
