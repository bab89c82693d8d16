/*
 * Plays with pointer, wheel, keys and camera messages and compares where the camera looks before
 * and after. Most steps take a reading, act, let the game run for a moment and read again, so the
 * length of each run is part of what is tested. Ground positions are found by casting a ray
 * through a pixel. The last test puts a counting module on a building and a recording input mode
 * into the game, to see which of them gets the click, the hold or the drag.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Cameras;

namespace Halvorn.Tests.Play.Cameras;

/// <summary>How the player looks around in the park, and what reaches the running mode.</summary>
public sealed class ParkViewTests : PlayTest
{
    private static readonly Vector2 Middle = new(640, 360), Aside = new(150, -80);

    private static ParkInputComponent Park => ParkInputComponent.Instance;
    private static CameraComponent Camera => Park.CameraComponent;
    private IMessageBus Bus => game.Service<IMessageBus>();

    [Fact]
    public void A_drag_moves_the_grabbed_place_and_coasts_within_the_park()
    {
        game.Start();
        var grabbed = GroundAt(Middle);
        game.Player.Point(Middle);
        Post(PointerPhase.Down, Middle);
        // Eight moves of (18.75, -10) pixels each, ending at (790, 280). The grabbed place has to
        // follow the pointer there.
        for (var step = 1; step <= 8; step++) Post(PointerPhase.Move, Middle + Aside * step / 8);
        Near(grabbed, GroundAt(Middle + Aside), 1.2f);
        // Read while the button is still down, so that the distance below holds only what the view
        // covers after the release.
        var before = GroundAt(Middle);
        Post(PointerPhase.Up, Middle + Aside);
        game.Run(1);
        Assert.True(Vector3.Distance(before, GroundAt(Middle)) > 1, "The view does not coast.");

        // Each drag pulls the ground up by 540 pixels, and twelve are meant to go well past the
        // border. The view has to stop where the accessible cells end, whose Y is Z in the world.
        for (var i = 0; i < 12; i++) game.Player.Drag(new(640, 600), new(640, 60), 0.15);
        game.Run(2);
        Assert.Equal(game.Service<IExtensionManager>().GetAccessibleBounds().Y2, Park.GetCurrentWorldViewPosition().Z, 0.1f);
        game.Picture("park-edge");
    }

    [Fact]
    public void The_wheel_zooms_at_the_pointer_and_the_view_turns()
    {
        game.Start();
        // The start and the zoom are kept until the end, where the reset has to restore both.
        var (start, zoom, place) = (Park.GetCurrentWorldViewPosition(), Camera.Zoom, GroundAt(Middle + Aside));
        game.Player.Turn(Middle + Aside, 6);
        game.Run(1.5);
        Assert.InRange(Camera.Zoom - zoom, 0.4f, 0.8f);
        Near(place, GroundAt(Middle + Aside), 0.2f);
        game.Picture("park-near");

        var looked = Park.GetCurrentWorldViewPosition();
        // 480 pixels to the right make 67.5 degrees, about 0.14 for each pixel. The view turns
        // around the place looked at, which therefore stays.
        game.Player.Drag(new(400, 300), new(880, 300), button: PointerButton.Right);
        Assert.Equal(67.5f, Camera.CameraRotationOffset, 1.5f);
        Near(looked, Park.GetCurrentWorldViewPosition(), 0.1f);
        game.Picture("park-turned");

        // Who turns back just before he is done with a thing gets back his distance as well.
        var distance = Camera.Zoom;
        Bus.Publish(new ZoomCameraMessage(this, ZoomType.FIXED, 0.2f));
        game.Run(0.5);
        game.Player.Press(Key.Home);
        game.Run(0.1);
        Bus.Publish(new ZoomCameraMessage(this, ZoomType.REVERT));
        game.Run(1);
        // Compares both numbers with a tolerance, as the equality of tuples would ask for exact
        // floats after an animation.
        Assert.Equal((0, distance), (Camera.CameraRotationOffset, Camera.Zoom), (one, other) =>
            MathF.Abs(one.Item1 - other.Item1) < 0.01f && MathF.Abs(one.Item2 - other.Item2) < 0.01f);

        Camera.MoveArrows = game.Host.World.Create("arrows").Transform;
        Camera.Rotate();
        game.Run(0.7);
        Assert.Equal(-45, Camera.CameraRotationOffset, 0.01f);
        // Turning the X axis by -45 degrees around Z gives (1, -1, 0) normalised, so the arrows
        // have to turn by the same angle as the camera.
        Near(Vector3.Normalize(new(1, -1, 0)), Vector3.Transform(Vector3.UnitX, Camera.MoveArrows.LocalRotation), 0.01f);

        Camera.Rotate(90, tween: false);
        Bus.Publish(new ResetCameraMessage(this, rotationOnly: false));
        // No time passes between the message and this check, so the reset has to work at once and
        // not by an animation.
        Assert.Equal((0, zoom), (Camera.CameraRotationOffset, Camera.Zoom));
        Near(start, Park.GetCurrentWorldViewPosition(), 0.01f);
    }

    [Fact]
    public void What_the_game_points_out_is_looked_at_until_the_player_is_let_go()
    {
        game.Start();
        Cell? arrived = null;
        // The callback keeps the cell it is given and returns true if there is one.
        Bus.Publish(new FocusMessage(Cell.GetCell(30, 30), this, true, true, new(28, 28, 4, 4), cell => (arrived = cell) is not null));
        game.Run(0.5);
        Assert.NotNull(arrived);
        // The middle of cell 30 is at 30.5.
        Near(new(30.5f, 0, 30.5f), Park.GetCurrentWorldViewPosition(), 1);
        game.Player.Drag(Middle, Middle + Aside);
        game.Run(1);
        // One cell more each way than the 4 by 4 of the message, since a view held at the far
        // border, 32, stands in cell 32 already.
        Assert.Contains(Park.GetCurrentWorldViewCell(), new CellSet(28, 28, 5, 5));

        var height = Camera.Rig.Position.Y;
        Bus.Publish(new FocusTransformMessage(new Vector3(30, 5, 30), null, this, reset: true));
        game.Run(0.5);
        // The target is 5 above the ground, and the camera rises by just that much. Letting go has
        // to bring it down again.
        Assert.Equal(height + 5, Camera.Rig.Position.Y, 0.01f);
        Bus.Publish(new UnfocusMessage(this));
        game.Run(0.2);
        Assert.Equal(height, Camera.Rig.Position.Y, 0.01f);

        // No UnfocusMessage follows this time, so leaving has to end the hold. Otherwise the drags
        // below would stop at 32.
        Bus.Publish(new FocusMessage(Cell.GetCell(30, 30), this, false, true, new(28, 28, 4, 4)));
        game.Go("");
        for (var i = 0; i < 4; i++) game.Player.Drag(new(640, 600), new(640, 60), 0.15);
        Assert.True(Park.GetCurrentWorldViewPosition().Z > 32, "The player is still held where he was before he left.");
    }

    [Fact]
    public void What_is_clicked_held_and_dragged_reaches_the_running_mode()
    {
        game.Start();
        var office = game.Service<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS).First();
        // Holding does nothing to it, so this is a slow click.
        game.Hold(office);
        Assert.True(Park.ContextMenuOpen);
        Bus.Publish(new HideContextMenuMessage(this));
        var seen = office.GetModule<Seen>() ?? new Seen();
        // From here on the office has a handler for being held, so the same long press that opened
        // the menu above counts as a hold and not as a click.
        office.AddModule(seen);
        Bus.Publish(new FocusMessage(office.Spatial.CenterCell, this));
        game.Run(0.5);
        game.Click(office);
        Assert.Equal((1, 0), (seen.Clicks, seen.Holds));
        // Where its menu lies depends on whether its model is there yet.
        Bus.Publish(new HideContextMenuMessage(this));
        game.Run(0.5);
        game.Hold(office);
        Assert.Equal((1, 1), (seen.Clicks, seen.Holds));

        var mode = new Painting();
        game.Service<IInputManager>().StartInputMode(mode);
        var view = Park.GetCurrentWorldViewPosition();
        game.Player.Drag(Middle, Middle + Aside);
        Near(view, Park.GetCurrentWorldViewPosition(), 0.01f);
        // The drag is 170 pixels long and crosses several cells, of which the set keeps each just
        // once.
        Assert.True(mode.Cells.Count > 3, "The mode does not hear of the drag.");

        // A stroke to the rim leaves the view where it is. Who stays there is led on, no faster than his hand can follow.
        var rim = new Vector2(1275, 360);
        game.Player.Point(Middle);
        game.Player.Down(Middle);
        game.Player.Point(rim);
        // Too short a stay at the rim to move the view. After one more second it must have gone at
        // least 2 but no more than 12.
        game.Run(0.4);
        Near(view, Park.GetCurrentWorldViewPosition(), 0.01f);
        game.Run(1);
        Assert.InRange(Vector3.Distance(view, Park.GetCurrentWorldViewPosition()), 2, 12);
        game.Player.Up(rim);
    }

    /// <summary>
    /// Throws if the ray through the pixel meets no ground.
    /// </summary>
    private static Vector3 GroundAt(Vector2 pixels) => Camera.View.Ray(pixels).Ground()!.Value;

    private static void Near(Vector3 expected, Vector3 actual, float most) =>
        Assert.True(Vector3.Distance(expected, actual) < most, $"{actual} is not near {expected}.");

    /// <summary>
    /// Feeds a single event and runs the game after it, so that a test decides what the game sees
    /// between two moves.
    /// </summary>
    private void Post(PointerPhase phase, Vector2 at)
    {
        game.Host.World.System<InputState>().Post(new PointerEvent(0, phase, at));
        game.Run();
    }

    private sealed class Seen : IEntityClickedModule, IEntityHeldDownHandler
    {
        public int Clicks { get; private set; }
        public int Holds { get; private set; }

        /// <summary>
        /// Counts before it compares, so the first click already returns true.
        /// </summary>
        public bool EntityClicked(bool ownPark) => ++Clicks > 0;
        public void EntityHeldDown(Cell cell) => Holds++;
    }

    private sealed class Painting : Dawdling
    {
        public HashSet<Cell> Cells { get; } = [];
        /// <summary>
        /// Without this the view would not be led on when the pointer stays at the rim.
        /// </summary>
        public override bool ShouldScrollAtBorder => true;

        protected override void OnCurrentCellSet(Cell? cell, bool changed) => Cells.Add(cell!);
    }
}
