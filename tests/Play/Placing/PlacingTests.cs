/*
 * Plays through placing as the player sees it: taking a thing out of the warehouse or buying it,
 * moving its ghost, confirming, and being handed the next one of the series. A test first sets up
 * the player in Start, then acts through the clicks and drags of TestGame and the helpers of
 * PlacingHands, and reads the ghost, the buttons and the texts. After a confirmation the ghost is
 * a new entity or none at all, so whatever a test needs from the old one must be read before. The
 * cells expected depend on what stands in the park, so moving one placed thing can change where a
 * row goes on.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Arrows;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Warehouse;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;

namespace Halvorn.Tests.Play.Placing;

public sealed class PlacingTests : PlayTest
{
    /// <summary>
    /// These are the names of things in the park; in the warehouse the same things carry "product_"
    /// in front, which TakeOut adds by itself.
    /// </summary>
    private const string Bench = "deco_bench_wood", Daisy = "deco_flower_daisy", Home = "enclosure_steppe_small";

    [Fact]
    public void The_first_enclosure_follows_the_pointer_out_of_its_window_and_is_there_at_the_next_start()
    {
        (game.Language, game.Size) = ("DE", (1024, 768));
        // Language and window size are set before the start; the pointer positions below are
        // pixels in that window of 1024 by 768.
        game.Start();
        game.Service<IMessageBus>().Publish(new Navigate(this, typeof(SettingsWindow)));
        game.Run(0.5);
        // Without letting go the ghost still hangs on the pointer, so the arrows stay out of reach
        // until the click further down sets it down. The open window is put away meanwhile and
        // comes back after the confirmation.
        game.TakeOut(Home, 30, 28, letGo: false);
        Assert.Null(game.Service<INavigator>().CurrentNavigate);

        var before = game.Ghost.Spatial.Cell;
        game.Player.Point(new(300, 500));
        game.Run();
        Assert.NotEqual(before, game.Ghost.Spatial.Cell);
        // It has no middle cell: the pointer is on one of the four around its middle.
        var pointed = ParkInputComponent.Instance.GetCurrentCell();
        // Being off by one cell in both X and Y gives 1 + 1 = 2, the farthest that one of these
        // four cells can be.
        Assert.InRange(game.Ghost.Spatial.CenterCell.DistanceSqr(pointed), 0, 2);
        Assert.False(game.CanClick("ArrowXPos"));
        game.Click(28, 28);
        Assert.True(game.CanClick("ArrowXPos"));
        game.Player.Point(new(900, 300));
        game.Picture("placing-first-enclosure");
        game.Click("ConfirmButton");
        game.NothingIsBeingPlaced();
        Assert.Equal(typeof(SettingsWindow), game.Service<INavigator>().CurrentNavigate?.ScreenType);

        // The new start shows that the enclosure was really stored, and that it came out of the
        // stock.
        game.Restart();
        Assert.Equal(Cell.GetCell(28, 28), game.Thing(Home).Spatial.Cell);
        Assert.Equal(0, game.Service<IProductManager>().GetWarehouse().GetProductCount($"product_{Home}"));
    }

    [Fact]
    public void A_row_goes_on_in_line_and_turned_alike_until_the_stock_is_used_up()
    {
        game.Start(player => player.Stock(Bench, 4).Place(Daisy, 29, 28));
        // Dragging with the right button turns the view, and a new ghost takes its rotation from
        // the view: here 90, so the benches line up along Y.
        game.Player.Drag(new(300, 300), new(900, 300), button: PointerButton.Right);
        game.TakeOut(Bench, 29, 33);
        Assert.Equal(90, game.Ghost.Spatial.Rotation);
        game.Click(29, 33);
        game.Click("ConfirmButton");
        game.Run(0.5);
        Assert.Equal((Cell.GetCell(29, 31), 90), (game.Ghost.Spatial.Cell, game.Ghost.Spatial.Rotation));

        game.Click("ConfirmButton");
        // Each bench goes two cells further down in Y: 33, 31, 29. The next would begin at 27 and
        // cover the daisy at 28, so the fourth goes beside the row at X 30 and uses up the stock.
        Assert.Equal(Cell.GetCell(29, 29), game.Ghost.Spatial.Cell);

        // The daisy ends the row.
        game.Click("ConfirmButton");
        Assert.Equal(Cell.GetCell(30, 29), game.Ghost.Spatial.Cell);
        game.Click("ConfirmButton");
        game.NothingIsBeingPlaced();
    }

    [Fact]
    public void A_fence_goes_on_at_its_end_also_along_a_flower_bed()
    {
        const string Fence = "deco_border_wood";
        // The daisies lie close beside the fence but not in its line, so they must not turn it
        // away from its end.
        game.Start(player => player.Stock(Fence, 2).Place(Daisy, 28, 30).Place(Daisy, 27, 31).Place(Daisy, 29, 31));
        game.TakeOut(Fence, 29, 32);
        // The fence doesn't stay at 29 but settles at 28, and being four cells long it goes on at
        // 32.
        Assert.Equal(Cell.GetCell(28, 32), game.Ghost.Spatial.Cell);
        game.Click("ConfirmButton");
        game.Run(0.5);
        game.Picture("placing-fence");
        Assert.Equal(Cell.GetCell(32, 32), game.Ghost.Spatial.Cell);
        game.Click("CancelButton");
    }

    [Fact]
    public void A_row_that_stands_already_goes_on_where_the_player_has_added_to_it()
    {
        // Benches at 30 and 32 stand before the series begins. The new one at 28 lengthens the row
        // at its low end, so the next has to come at 26, on the side where the player is building.
        game.Start(player => player.Stock(Bench, 2).Place(Bench, 30, 32).Place(Bench, 32, 32));
        game.TakeOut(Bench, 28, 32);
        Assert.Equal(Cell.GetCell(28, 32), game.Ghost.Spatial.Cell);
        game.Click("ConfirmButton");
        game.Run(0.5);
        Assert.Equal(Cell.GetCell(26, 32), game.Ghost.Spatial.Cell);
        game.Click("CancelButton");
    }

    [Fact]
    public void A_fence_whose_way_is_barred_goes_on_at_its_other_end_and_never_alongside()
    {
        const string Fence = "deco_border_wood";
        game.Start(player => player.Stock(Fence, 4).Place(Daisy, 23, 30));
        game.TakeOut(Fence, 29, 30);
        // A path begins behind the second one.
        foreach (var x in (int[])[28, 32, 24])
        {
            Assert.Equal(Cell.GetCell(x, 30), game.Ghost.Spatial.Cell);
            game.Click("ConfirmButton");
            game.Run(0.5);
        }
        Assert.False(game.CanClick("ConfirmButton"));
        game.Picture("placing-fence-barred");
        game.Click("CancelButton");
    }

    [Fact]
    public void A_gap_that_the_player_leaves_in_a_fence_stays_open()
    {
        const string Fence = "deco_border_wood";
        game.Start(player => player.Cleared().Stock(Fence, 3));
        game.TakeOut(Fence, 30, 20);
        game.Click("RotateButton");
        game.Click("ConfirmButton");
        game.Run(0.5);
        // The ghost already stands at the end of the first piece; four steps along Y open the gap.
        for (var step = 0; step < 4; step++) game.Click("ArrowYPos");
        // Read before the confirmation, because afterwards Ghost is the third piece. That one has
        // to begin right where the second ends, and not back in the gap.
        var second = game.Ghost.Spatial.OccupiedCells.Bounds;
        game.Click("ConfirmButton");
        game.Run(0.5);
        Assert.Equal(second.Y + second.Height, game.Ghost.Spatial.OccupiedCells.Bounds.Y);
        game.Click("CancelButton");
    }

    [Fact]
    public void A_fence_goes_round_a_corner()
    {
        const string Fence = "deco_border_wood";
        game.Start(player => player.Stock(Fence, 3));
        game.TakeOut(Fence, 29, 30);
        game.Click("ConfirmButton");
        game.Run(0.5);
        // Only the second piece is turned by hand. The third has to keep that direction: a height
        // of four at Y 26 covers 26 to 29, all at X 32.
        game.Click("RotateButton");
        game.Click("ConfirmButton");
        game.Run(0.5);
        var next = game.Ghost.Spatial.OccupiedCells.Bounds;
        Assert.Equal((32, 26, 4, true), (next.X, next.Y, next.Height, game.CanClick("ConfirmButton")));
        game.Click("CancelButton");
    }

    [Fact]
    public void The_next_stall_finds_its_place_without_being_carried_through_the_whole_park()
    {
        const string Stall = "building_store_drink_small";
        game.Start(player => player.Level(3).Place(Stall, 27, 27));
        // Counts the moves of ghosts only, since other entities publish the same message. At least
        // one move shows that a place was looked for, and the upper bound fails a search that
        // drags the ghost over cell after cell.
        var moves = 0;
        using var token = game.Service<IMessageBus>().Subscribe<EntityMovedMessage>(
            _ => moves++, static message => message.Entity.CurrentState == GameEntityState.Placing);
        game.Click(game.Thing(Stall, 27, 27));
        game.Click("icon_shop_orange");
        game.Run(0.6);
        // The place found has to be reached by a path, and not merely be free.
        Assert.True(game.Ghost.GetModule<PathNetworkConnectionModule>()!.IsReached);
        Assert.InRange(moves, 1, 20);

        // It doesn't come along to the button that sets it down.
        var place = game.Ghost.Spatial.Cell;
        game.Player.Point(new(300, 500));
        game.Run(0.5);
        Assert.Equal(place, game.Ghost.Spatial.Cell);
        game.Click("CancelButton");
    }

    [Fact]
    public void The_enclosure_that_an_animal_asks_for_has_room_wherever_the_player_looks()
    {
        game.Start();
        // The search for room starts from where the player looks, so it is tried from four places.
        // Cancelling at the end of each round leaves the park as it was for the next.
        foreach (var (x, y) in ((int, int)[])[(38, 50), (34, 46), (46, 30), (30, 30)])
        {
            game.LookAt(x, y);
            game.OpenWarehouse();
            // No enclosure has been placed for the animal, so the game offers one; after "Yes" the
            // ghost is that enclosure and not the fennec.
            game.DragOut("Fennec");
            game.Answer("Yes");
            game.Run(1);
            game.Picture($"placing-home-from-{x}-{y}");
            Assert.True(game.CanClick("ConfirmButton") && game.CanClick("ArrowXNeg"), $"There is no room when he looks at ({x}, {y}).");
            game.Click("CancelButton");
        }
    }

    [Fact]
    public void A_large_building_that_is_let_go_finds_its_room_wherever_the_player_looks()
    {
        game.Start(player => player.Level(10).Stock("building_breeding"));
        // The same four views as for the enclosure, but here the building comes straight from the
        // stock and no question has to be answered.
        foreach (var (x, y) in ((int, int)[])[(38, 50), (34, 46), (46, 30), (30, 30)])
        {
            game.LookAt(x, y);
            game.OpenWarehouse();
            game.DragOut("Nursery");
            game.Run(1);
            Assert.True(game.CanClick("ConfirmButton") && game.CanClick("ArrowXNeg"), $"There is no room when he looks at ({x}, {y}).");
            game.Click("CancelButton");
        }
    }

    [Theory]
    [InlineData("building_store_drink_small", "Lemonade stand"), InlineData("ground_brick", "Red bricks")]
    public void What_is_let_go_over_the_woods_beside_the_park_goes_to_the_nearest_free_place(string thing, string name)
    {
        game.Start(player => player.Level(3).Stock(thing));
        // The park may hold some of these from the start, so the test compares with the count
        // before.
        var before = game.Things(thing).Count;
        game.OpenWarehouse();
        game.Drag(name, 16, 34);
        game.Run(0.5);
        game.Picture($"placing-from-the-woods-{thing}");
        Assert.True(game.CanClick("ConfirmButton"));
        game.Click("ConfirmButton");
        Assert.Equal(before + 1, game.Things(thing).Count);
    }

    [Fact]
    public void Who_has_no_room_left_is_told_so()
    {
        // The two enclosures take up the room that the forest enclosure would need.
        game.Start(player => player.Level(3).Stock("enclosure_forest_small").Place(Home, 27, 24).Place(Home, 43, 24));
        game.OpenWarehouse();
        game.DragOut("Small forest enclosure");
        game.Run(0.5);
        game.Picture("placing-no-room");
        Assert.True(game.Shows("No room here: clear some, or buy land"));
        game.Click("CancelButton");
    }

    [Fact]
    public void Who_may_have_only_one_is_not_sent_to_buy_land_for_another()
    {
        const string Nursery = "building_breeding";
        // The same two enclosures stand in the way again, but the player also has a nursery
        // already. Both reasons could be named, and the limit has to win, as more land would not
        // help.
        game.Start(player => player.Level(12).Stock(Nursery).Place(Nursery, 36, 44).Place(Home, 27, 24).Place(Home, 43, 24));
        game.OpenWarehouse();
        game.DragOut("Nursery");
        game.Run(0.5);
        Assert.Equal((true, false), (game.Shows("There is one already"), game.Shows("No room here: clear some, or buy land")));
        game.Click("CancelButton");
    }

    [Fact]
    public void The_player_hears_that_no_path_leads_to_an_enclosure_before_he_sets_it_down_and_its_arrow_promises_nothing()
    {
        const string Missing = "No path leads here";
        game.Start(player => player.Stock("animal_fennec"));
        game.TakeOut(Home, 30, 30);
        game.Click(27, 27);
        game.Run(0.5);
        game.Picture("placing-without-path");
        // The lack of a path is a warning and no obstacle: the enclosure can still be confirmed.
        // One step along Y is enough to reach a path and clear the text.
        Assert.True(game.Shows(Missing) && game.CanClick("ConfirmButton"));
        game.Click("ArrowYPos");
        game.Run();
        Assert.False(game.Shows(Missing));
        game.Click("CancelButton");

        game.Restart(player => player.Place(Home, 27, 27));
        // The connection is worked out some time after the start, so the test waits until it is
        // known to be false.
        game.Until(() => game.Thing(Home).GetModule<IPathConnectionModule>() is { IsConnected: false }, "the enclosure is cut off");
        game.PickUp(game.Thing(Home));
        Assert.True(game.Shows(Missing));
        game.Click("CancelButton");
        game.Run();
        Assert.False(game.Shows(Missing));

        game.TakeOut("animal_fennec", 30, 30);
        // The enclosure would have room for the fennec, but as it is cut off it must not get the
        // arrow that invites the player to use it.
        Assert.DoesNotContain(game.Host.World.FindAll<EntityHighlightArrow>(), static arrow => arrow.Object.Name == "hasSpace");
        game.Click("CancelButton");
    }

    [Theory]
    [InlineData(12, 400), InlineData(190, 520)]
    public void What_is_set_down_at_the_rim_of_the_window_or_behind_the_task_cards_comes_into_view_with_its_arrows(int x, int y)
    {
        game.Start(player => player.Stock(Daisy));
        game.TakeOut(Daisy, 44, 34);
        // Unlike game.Click with two numbers, this takes pixels of the window and not cells of the
        // park.
        game.Player.Click(new(x, y));
        game.Run(0.5);
        game.Picture("placing-at-the-rim");
        Assert.True(game.CanClick("ArrowXNeg"));
        // The view gives X as a share of the window's width, so the ghost has to end up in the
        // middle two fifths.
        Assert.InRange(ParkInputComponent.Instance.CameraComponent.View.ToViewport(game.Ghost.Spatial.Middle()).X, 0.3f, 0.7f);
        game.Click("CancelButton");
    }

    [Fact]
    public void What_is_in_the_way_of_a_large_building_is_seen_through_it()
    {
        game.Start(player => player.Level(10).Stock("building_breeding").Place("deco_tree_oak", 44, 30));
        // The nursery at (42, 28) is large enough to cover the oak at (44, 30), which keeps it
        // from being confirmed.
        game.TakeOut("building_breeding", 42, 28);
        game.Click(42, 28);
        game.Run(0.6);
        game.Picture("placing-nursery-over-tree");
        Assert.False(game.CanClick("ConfirmButton"));
        game.Click("CancelButton");
    }

    [Fact]
    public void What_is_not_in_stock_is_bought_one_by_one_up_to_the_limit()
    {
        // Six of eight are already bought and none is in stock, so two purchases at 4 coins each
        // leave 992. The series then ends at the limit, although there is money for more.
        game.Start(player => player.Level(5).Coins(1000).Stock(Daisy, 0)
            .With<Stock>(stock => stock.Plain($"product_{Daisy}")!.BuyCount = 6));
        game.TakeOut(Daisy, 30, 30, buy: true);
        game.Click(30, 30);
        Assert.True(game.Shows("6/8"));
        game.Picture("placing-bought");
        game.Click("ConfirmButton");
        Assert.True(game.Shows("7/8"));
        game.Click("ConfirmButton");
        game.NothingIsBeingPlaced();
        Assert.Equal(1000 - 2 * 4, game.Coins);

        game.TakeOut(Daisy, 33, 33, buy: true);
        game.Click(33, 33);
        Assert.False(game.CanClick("ConfirmButton"));
        // The reasons are compared as a whole list, so the limit has to be the only one: the place
        // itself is free.
        game.Ghost.GetModule<IPlacableModule>()!.GetInvalidCells(out var reasons, forceRefresh: false);
        Assert.Equal([NotPlacableReason.CountLimitReached], reasons);
        game.Click("CancelButton");
    }

    [Fact]
    public void A_series_goes_on_with_another_stack_before_anything_is_bought()
    {
        const string Bin = "building_waste_bin_small";
        // One bin lies in a plain stack and one in a stack with its own info, so the series has to
        // change stacks after the first.
        game.Start(player => player.Level(10).Coins(1000).Stock(Bin).With<Stock>(stock =>
            stock.Add($"product_{Bin}", 1, game.Now, info: new BuildingUserProductInfo())));
        game.TakeOut(Bin, 30, 30, buy: true);
        game.Click(30, 30);
        for (var placed = 0; placed < 2; placed++)
        {
            Assert.Equal(1000, game.Coins);
            game.Click("ConfirmButton");
            game.Run(0.6);
        }
        // With both stacks empty the series stops without spending anything, even though it was
        // started with buy set and the coins would be there.
        Assert.Equal((1000, 0), (game.Coins, game.Held(Bin)));
        game.NothingIsBeingPlaced();
    }

    [Fact]
    public void Without_the_money_nothing_is_built()
    {
        game.Start(player => player.Level(5).Coins(0));
        var daisies = game.Things(Daisy).Count;
        game.TakeOut(Daisy, 30, 30, buy: true);
        game.Click(30, 30);
        // The button can be pressed without money; it is the confirmation that fails, takes the
        // ghost away and brings up the notice.
        game.Click("ConfirmButton");
        game.NothingIsBeingPlaced();
        Assert.Equal(daisies, game.Things(Daisy).Count);
        game.Popup<StandardNotification>();
    }

    /// <summary>
    /// An exact half goes to zero from either side: 45 and -45 give 0, while 46 gives 90. 140 is
    /// nearer to 180 than to 90, and -60 nearer to -90 than to 0.
    /// </summary>
    [Theory]
    [InlineData(44, 0), InlineData(45, 0), InlineData(46, 90), InlineData(140, 180), InlineData(-60, -90), InlineData(-45, 0)]
    public void A_ghost_faces_the_player_by_the_nearest_quarter_turn(float view, float turned) =>
        Assert.Equal(turned, EntityConstructionControl.GetNearestNinetyRotation(view));
}
