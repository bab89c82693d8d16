/*
 * Moves things about the park by dragging, clicking, arrows, keys and fingers, and checks where
 * they stand, how their cells are marked and what is left after confirming or calling off. A test
 * starts a game with things at known cells, picks one up so that it becomes the ghost, moves it
 * and ends the placing. Expected places are written as cells, so they depend on where the thing
 * was placed at the start. Several tests restart the game at the end, to see that a confirmed move
 * was kept.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Input.Placing.Overlays;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Tests.Play.Enclosures;

namespace Halvorn.Tests.Play.Placing;

public sealed class MovingTests : PlayTest
{
    private const string Stall = "building_store_drink_small", Bench = "deco_bench_wood", Daisy = "deco_flower_daisy";

    [Fact]
    public void What_is_moved_with_the_pointer_the_server_has()
    {
        game.Start(player => player.Place("deco_flower_tulip", 30, 32));
        game.Drag(game.PickUp(game.Thing("deco_flower_tulip", 30, 32)), 33, 29);
        game.Click("ConfirmButton");
        game.Agree();
        // The tulip was added last, so it is the last of the decorations.
        Assert.Equal((33, 29), game.OnServer(player => (player.Park.Decorations[^1].CellX, player.Park.Decorations[^1].CellY)));
    }

    [Theory]
    [InlineData(0), InlineData(640), InlineData(1200)]
    public void Each_click_on_an_arrow_goes_one_step_the_way_it_points_however_the_view_is_turned(int drag)
    {
        game.Start(player => player.Place(Daisy, 28, 32));
        game.Player.Drag(new(40, 300), new(40 + drag, 300), button: PointerButton.Right);
        var daisy = game.PickUp(game.Thing(Daisy, 28, 32));
        game.Run(1);
        game.Picture($"placing-arrows-{drag}");
        var arrow = game.Host.World.FindAll<MoveArrow>().First(arrow => arrow.Direction == Vector2.UnitX).Button;
        Vector2 tail = arrow.ToPixels(new(0, arrow.Height / 2)), tip = arrow.ToPixels(new(arrow.Width, arrow.Height / 2));
        var (middle, view) = ((tail + tip) / 2, ParkInputComponent.Instance.CameraComponent.View);
        // This is one cell along X as it looks in the present view. The arrow has to point the
        // same way: a product above 0.95 allows about 18 degrees between them.
        var step = (view.ToScreen(new(29, 0, 32)) - view.ToScreen(new(28, 0, 32))).AsVector2();
        Assert.True(Vector2.Dot(Vector2.Normalize(tip - tail), Vector2.Normalize(step)) > 0.95f, "It points elsewhere.");

        // With the fourth, the opposite arrow has come to the same place.
        for (var click = 0; click < 5; click++) game.Player.Click(middle);
        Assert.Equal(Cell.GetCell(33, 32), daisy.Spatial.Cell);
        // Once the pointer has left it, the arrow can catch up with the daisy. Its middle should
        // then lie 5 steps from where it was clicked, with a tolerance of 2, so between 3 and 7.
        game.Player.Point(new(40, 300));
        game.Run(0.5);
        Assert.Equal(5 * step.Length(), Vector2.Distance(middle, arrow.ToPixels(new(arrow.Width / 2, arrow.Height / 2))), 2 * step.Length());
    }

    [Theory]
    [InlineData(1, 0), InlineData(0, -1)]
    public void An_arrow_stays_under_the_pointer_however_far_it_has_moved_the_thing(int x, int y)
    {
        // The ground moves 4 cells with each click, so 7 clicks on one unmoved spot make 28: X +
        // 28 in the first case, Y - 28 in the second. The half second after each click gives the
        // arrow time to slip away, which it must not do.
        const int Clicks = 7, Step = 4;
        game.Start(player => player.Stock("ground_brick"));
        game.TakeOut("ground_brick", 36, 36);
        game.Run(1);
        var from = game.Ghost.Spatial.Cell;
        var arrow = game.Host.World.FindAll<MoveArrow>().First(arrow => arrow.Direction == new Vector2(x, y)).Button;
        var middle = arrow.ToPixels(new(arrow.Width / 2, arrow.Height / 2));
        for (var click = 0; click < Clicks; click++)
        {
            game.Player.Click(middle);
            game.Run(0.5);
        }
        Assert.Equal(from.Translated(x * Clicks * Step, y * Clicks * Step), game.Ghost.Spatial.Cell);
        game.Player.Press(Key.Escape);
    }

    [Fact]
    public void What_one_finger_holds_stays_where_it_is_when_a_second_one_comes_to_zoom()
    {
        game.Start(player => player.Place(Stall, 28, 28));
        var stall = game.PickUp(game.Thing(Stall, 28, 28));
        var camera = ParkInputComponent.Instance.CameraComponent;
        var (zoom, at) = (camera.Zoom, camera.View.ToScreen(stall.Spatial.Middle()).AsVector2());
        Finger(1, PointerPhase.Down, at);
        // The fingers part from 60 pixels to 190 + 130 = 320, which zooms in. The first one
        // travels 130 pixels from the middle of the stall and still must not drag it along.
        for (var way = 60; way < 200; way += 10)
        {
            Finger(2, way == 60 ? PointerPhase.Down : PointerPhase.Move, at + new Vector2(way, 0));
            Finger(1, PointerPhase.Move, at + new Vector2(60 - way, 0));
        }
        Finger(2, PointerPhase.Up, at + new Vector2(200, 0));
        Finger(1, PointerPhase.Up, at - new Vector2(140, 0));
        Assert.Equal((true, Cell.GetCell(28, 28)), (camera.Zoom > zoom, stall.Spatial.Cell));

        // One that has only rested there hasn't clicked.
        var aside = at + new Vector2(0, 200);
        Finger(1, PointerPhase.Down, aside);
        Finger(2, PointerPhase.Down, aside + new Vector2(60, 0));
        Finger(2, PointerPhase.Move, aside + new Vector2(120, 0));
        Finger(2, PointerPhase.Up, aside + new Vector2(120, 0));
        Finger(1, PointerPhase.Up, aside);
        // The first finger went down and up at the same spot, just as in a click. Had it counted
        // as one, the stall would have left its cell.
        Assert.Equal(Cell.GetCell(28, 28), stall.Spatial.Cell);
        game.Click("CancelButton");

        // Posts a single event and runs the game, so that each one is dealt with before the next
        // arrives.
        void Finger(int finger, PointerPhase phase, Vector2 place)
        {
            game.Host.World.System<InputState>().Post(new PointerEvent(finger, phase, place));
            game.Run();
        }
    }

    [Fact]
    public void What_the_arrows_move_out_of_the_window_is_brought_back()
    {
        game.Start(player => player.Stock(Bench));
        game.TakeOut(Bench, 36, 36);
        game.Run(1);
        var arrow = game.SpotOn(game.Host.World.FindAll<MoveArrow>().First(static arrow => arrow.Direction == -Vector2.UnitX).Button)!.Value;
        // All 18 clicks go to the same spot, as the arrow stays under the pointer while the bench
        // moves on. By then the opposite arrow can't be clicked; only after the pointer has left
        // do the arrows come back within reach.
        for (var click = 0; click < 18; click++) game.Player.Click(arrow);
        Assert.False(game.CanClick("ArrowXPos"));
        game.Player.Point(new(640, 500));
        game.Run(1);
        game.Picture("placing-moved-far");
        Assert.True(game.CanClick("ArrowXNeg"));
        game.Click("CancelButton");
    }

    [Fact]
    public void A_building_is_red_where_it_cannot_stand_and_stays_as_it_was_moved_and_turned()
    {
        game.Start();
        List<string> told = [];
        game.Service<IMessageBus>().Subscribe<NotPlacableReasonsShownMessage>(
            shown => told.AddRange(shown.Reasons.Select(why => why.Reason)));
        var stall = game.PickUp(game.Thing(Stall));
        var from = stall.Spatial.Cell;

        // It stays in the hand where it was taken.
        game.Sweep((from.X + 2, from.Y + 1), (36, 33));
        // It was grabbed 2 cells along X and 1 along Y from its corner, so letting go at (36, 33)
        // puts the corner at (34, 32). Of its 4 by 4 cells, those at X 36 and 37 are taken and
        // marked invalid; the others are only neutral, since the whole can't stand there.
        Assert.Equal(Cell.GetCell(34, 32), stall.Spatial.Cell);
        Assert.Equal([.. new CellSet(36, 32, 2, 4)], game.Marks.Invalid.Cells.ToHashSet());
        Assert.Equal([.. new CellSet(34, 32, 2, 4)], game.Marks.Neutral.Cells.ToHashSet());
        Assert.Equal(["PlaceOccupied"], told);
        Assert.False(game.CanClick("ConfirmButton"));
        // Enter must not put it down here. It tells the reason once more instead, hence the second
        // entry.
        game.Player.Press(Key.Enter);
        Assert.Equal(["PlaceOccupied", "PlaceOccupied"], told);
        game.Picture("placing-taken");

        // Two steps bring X from 34 to 32, so the stall ends at 35, just short of the taken cells.
        game.Click("ArrowXNeg");
        game.Click("ArrowXNeg");
        game.Click("RotateButton");
        Assert.Equal([.. new CellSet(32, 32, 4, 4)], game.Marks.Valid.Cells.ToHashSet());
        game.Run(1);
        game.Picture("placing-free");
        game.Player.Press(Key.Enter);
        game.NothingIsBeingPlaced();

        game.Restart();
        // It had turned to the path behind it by itself.
        Assert.Equal((Cell.GetCell(32, 32), 180 + 90), (game.Thing(Stall).Spatial.Cell, game.Thing(Stall).Spatial.Rotation));
    }

    [Fact]
    public void A_small_thing_steps_aside_and_locked_land_and_water_take_nothing()
    {
        game.Start(player => player.Place(Daisy, 30, 30).Place(Daisy, 33, 33).Place(Daisy, 33, 34));
        var daisy = game.PickUp(game.Thing(Daisy, 30, 30));
        // Both (33, 33) and (33, 34) are taken by the other daisies, so it ends up on the free
        // cell (34, 33).
        game.Click(33, 33);
        Assert.Equal(Cell.GetCell(34, 33), daisy.Spatial.Cell);

        // Here stepping aside doesn't help: the daisy is marked invalid on its own cell, and the
        // Enter that follows the loop leaves it in hand.
        foreach (var (x, y, why) in new[] { (20, 30, "Your land doesn't reach that far"), (52, 41, "It can't stand in water") })
        {
            game.Click(x, y);
            Assert.Equal([daisy.Spatial.Cell], game.Marks.Invalid.Cells);
            game.Until(() => game.Shows(why), "he is told why");
        }
        game.Player.Press(Key.Enter);
        Assert.Same(daisy, game.Ghost);
        game.Click("CancelButton");
    }

    [Fact]
    public void An_enclosure_of_any_shape_takes_along_what_is_in_it_and_brings_it_back()
    {
        const string Steppe = "enclosure_steppe_small", Trough = "object_trough_steppe", Hill = "object_deco_steppe_1";
        game.Start(player => player.Enclosure(Steppe, 28, 24, Trough, Hill, "animal_fennec").Extended((4, -4)));
        var enclosure = game.PickUp(game.Thing(Steppe));
        game.Click("RotateButton");
        game.Click("ArrowXNeg");
        game.Player.Press(Key.Escape);
        // Calling it off has to undo the turn and the step for the contents too, so the trough is
        // back on its first cells.
        Assert.Equal([.. new CellSet(29, 25, 2, 1)], game.Thing(Trough).Spatial.OccupiedCells.ToHashSet());

        game.PickUp(enclosure);
        game.Click("RotateButton");
        game.Click("RotateButton");
        game.Picture("placing-enclosure");
        game.Click("ConfirmButton");
        game.NothingIsBeingPlaced();
        game.Agree();

        game.Restart();
        // After the half turn X 29 and 30 have become 34 and 33, each pair adding up to 63, and Y
        // 25 has become 30, adding up to 55.
        Assert.Equal([.. new CellSet(33, 30, 2, 1)], game.Thing(Trough).Spatial.OccupiedCells.ToHashSet());
        Assert.Equal((Cell.GetCell(32, 30), 180), (game.Thing(Hill).Spatial.Cell, game.Thing(Hill).Spatial.Rotation));
        Assert.True(game.Thing(Steppe).Spatial.Occupies(game.Thing("animal_fennec").Spatial.Cell));
    }

    [Fact]
    public void A_store_that_looks_away_from_the_path_does_so_again_when_its_move_is_called_off()
    {
        game.Start(player => player.With(own =>
        {
            var stall = own.Park.Buildings.Single(building => building.TemplateId == Stall);
            (stall.CellX, stall.CellY, stall.Rotation) = (32, 32, 90);
        }));
        // This is checked before the move as well, so that a difference at the end can only come
        // from the move and its calling off.
        game.Agree();
        var stall = game.PickUp(game.Thing(Stall));
        game.Click("ArrowXNeg");
        game.Player.Press(Key.Escape);
        // Had it looked for its path too early, the park would hear of one with its next tick.
        game.Run(16);
        Assert.False(stall.GetModule<PathNetworkConnectionModule>()!.IsConnected);
        game.Agree();
    }

    [Theory]
    [InlineData("button"), InlineData("escape"), InlineData("right click"), InlineData("visit"), InlineData("error")]
    public void However_it_ends_unconfirmed_the_thing_is_back_and_nothing_is_left(string end)
    {
        game.Start(player => player.Place(Bench, 30, 32));
        game.Service<ISettingsManager>().Settings.PlacementZoomStrength = AutoZoomStrength.Full;
        // The setting is written directly, so the check for agreement has to be told to leave the
        // settings out.
        game.NeedNotAgree("the setting is changed without its window", about: "settings");
        // Full strength takes the zoom to 1 while something is placed. The value from before is
        // kept here, because each way of ending has to bring it back.
        var zoom = ParkInputComponent.Instance.CameraComponent.Zoom;
        game.PickUp(game.Thing(Bench, 30, 32));
        Assert.Equal(1, ParkInputComponent.Instance.CameraComponent.Zoom, 0.02f);
        game.Click(33, 30);
        game.Player.Press(Key.R);
        // Turned, the bench covers 1 by 2 cells instead of 2 by 1, so both the move and the turn
        // have to be undone.
        Assert.Equal([.. new CellSet(33, 30, 1, 2)], game.Marks.Valid.Cells.ToHashSet());

        switch (end)
        {
            case "button": game.Click("CancelButton"); break;
            case "escape": game.Player.Press(Key.Escape); break;
            case "right click": game.Player.Click(new(300, 300), PointerButton.Right); break;
            case "visit":
                game.Service<IMessageBus>().Publish(new SwitchToOtherUserParkMessage(this, game.Neighbours[0], InstanceType.Friend));
                game.Until(() => !game.Service<IInstanceManager>().Switching, "the player has arrived");
                // The visit ended the placing, but the bench can only be looked up after
                // travelling back to the player's own park.
                game.Go("");
                break;
            default: game.BreakDown(); break;
        }
        game.Run(0.5);
        game.NothingIsBeingPlaced();
        Assert.Equal([.. new CellSet(30, 32, 2, 1)], game.Thing(Bench, 30, 32).Spatial.OccupiedCells.ToHashSet());
        Assert.Equal(zoom, ParkInputComponent.Instance.CameraComponent.Zoom, 0.02f);

        // Even before the camera has arrived.
        game.Click(game.Thing(Bench, 30, 32));
        game.Click("icon_drehen_verschieben");
        // The key comes at once, while the zoom may still be on its way. What is brought back must
        // be the zoom from before the placing, not one caught halfway.
        game.Player.Press(Key.Escape);
        game.Run(1);
        Assert.Equal(zoom, ParkInputComponent.Instance.CameraComponent.Zoom, 0.02f);
    }
}
