/*
 * Marks things with the bulldozer, then puts them away or moves them as one block, at one fuel for
 * each thing. Begin places four poppies in a row with a bench below, sets the fuel and opens the
 * bulldozer from the warehouse. Places notes where these things lie and how they are turned, and
 * the tests compare such notes before and after a move, a cancellation or a refusal. A restart
 * shows what the server has kept.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Bulldozer;
using Halvorn.Fennic.Features.Fuel;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Warehouse;

namespace Halvorn.Tests.Play.Bulldozer;

public sealed class BulldozerTests : PlayTest
{
    private const string Poppy = "deco_flower_poppy", Bench = "deco_bench_stone";

    /// <summary>
    /// Fuel left after paying for the marks, then the fuel that the player has: three marks with 3
    /// fuel read "0/3".
    /// </summary>
    private string Gauge => game.Host.World.Find<RemoveMultipleWidget>()!.ProgressBar.ProgressLabel;

    [Fact]
    public void What_is_framed_or_clicked_goes_to_the_warehouse_for_one_fuel_each()
    {
        Begin(fuel: 3);
        Assert.False(game.CanClick("ConfirmButton"));
        // The frame is drawn out to 35 and back to 31 before it is let go, so the poppy on 32
        // stays out and three are marked.
        game.Sweep((28, 32), (35, 32), (31, 32));
        Assert.Equal("0/3", Gauge);
        game.Sweep((28, 31), (37, 34));
        // The second frame holds all four poppies and the bench. Clicking a marked poppy takes it
        // out again, and the drink store adds nothing: 5 - 1 = 4.
        game.Click(game.Thing(Poppy, 29, 32));
        game.Click(game.Thing("building_store_drink_small"));
        Assert.True(game.Shows("Marked: 4"));
        game.Run(0.5);
        game.Picture("bulldozer-marking");

        // There isn't fuel enough, and the marks wait until there is.
        game.Click("MoreFuelButton");
        game.Popup<BuyFuelNotification>();
        game.Click("5");
        game.Answer("Yes");
        game.Run(1);
        // Escape is pressed only if the popup is still there, because otherwise it would end the
        // bulldozer and lose the marks.
        if (game.Host.World.Find<BuyFuelNotification>() is not null) game.Player.Press(Key.Escape);
        // The purchase has raised the fuel from 3 to 53, and four marks leave 49.
        Assert.Equal("49/53", Gauge);
        game.Click("ConfirmButton");
        game.Answer("Yes");
        game.NothingIsBeingPlaced();

        game.Restart();
        Assert.Equal(
            (49, 3, 1), (game.Fuel, game.Stock.GetProductCount($"product_{Poppy}"), game.Stock.GetProductCount($"product_{Bench}")));
        Assert.Equal(Cell.GetCell(29, 32), game.Thing(Poppy).Spatial.Cell);
    }

    [Fact]
    public void The_warehouse_from_which_it_comes_opens_and_closes_as_before()
    {
        Begin(fuel: 3);
        game.Player.Press(Key.Escape);
        game.NothingIsBeingPlaced();
        game.OpenWarehouse();
        game.Player.Press(Key.Escape);
        game.Until(() => game.WarehouseWindow is null, "it has closed", 2);
    }

    [Fact]
    public void A_block_is_shifted_and_turned_onto_its_own_cells_and_cancelling_puts_all_back()
    {
        Begin(fuel: 12);
        var start = Places();
        game.Sweep((28, 31), (34, 34));
        game.Click("icon_drehen_verschieben");
        game.Click("RotateButton");
        game.Click(37, 32);
        Assert.False(game.CanClick("ConfirmButton"));
        game.Run(1);
        game.Picture("bulldozer-taken");
        // Going back to the selection undoes the move but keeps the five marks.
        game.Click("icon_bulldozer_selection");
        Assert.Equal(start, Places());
        Assert.True(game.Shows("Marked: 5") && game.Shows("icon_bulldozer_selection"));

        game.Click("icon_drehen_verschieben");
        // One cell to the side, so the block overlaps cells that it held itself. Those must not
        // count as taken.
        game.Drag(game.Thing(Poppy, 30, 32), 31, 32);
        game.Click("RotateButton");
        game.Click("RotateButton");
        game.Run(1);
        game.Picture("bulldozer-moving");
        var moved = Places();
        Assert.NotEqual(start, moved);
        game.Click("ConfirmButton");
        game.Answer("Yes");
        game.NothingIsBeingPlaced();

        game.Restart();
        Assert.Equal(moved, Places());
        // Five things at one fuel each: 12 - 5 = 7.
        Assert.Equal(7, game.Fuel);
    }

    [Fact]
    public void A_block_survives_the_edge_of_the_map_and_stays_where_arrows_and_a_quarter_turn_have_left_it()
    {
        (game.Language, game.Size) = ("DE", (800, 600));
        Begin(fuel: 12);
        var input = game.Service<IInputManager>();
        // With nothing marked, there is nothing to steer.
        game.Click("icon_drehen_verschieben");
        game.Click("RotateButton");
        game.Click(34, 34);
        Assert.False(game.CanClick("ConfirmButton") || game.Shows("ArrowXPos"));
        game.Click("icon_bulldozer_selection");
        game.Click("icon_bulldozer_selection");
        game.Sweep((28, 31), (34, 34));
        game.Click("icon_drehen_verschieben");
        var start = Places();

        foreach (var beyond in new[] { -90, ParkGrid.Size - 1 })
        {
            // The cells go straight to the input manager, so they needn't be on the screen. The
            // block must be refused there without breaking, and the click below brings it back to
            // its start.
            input.InjectClicked(Cell.GetCell(beyond, beyond));
            game.Run(0.5);
            Assert.False(game.CanClick("ConfirmButton"));
        }
        input.InjectClicked(Cell.GetCell(29, 32));
        Assert.Equal(start, Places());
        // It would cost fuel for nothing.
        Assert.False(game.CanClick("ConfirmButton"));

        game.Click("ArrowXPos");
        // The bench was placed on 30, 33, so the arrow has moved the block by one cell.
        Assert.Equal(Cell.GetCell(31, 33), game.Thing(Bench).Spatial.Cell);
        game.Click("RotateButton");
        game.Run(1);
        game.Picture("bulldozer-german");
        var moved = Places();
        game.Click("ConfirmButton");
        game.Answer("Ja");
        game.Restart();
        Assert.Equal(moved, Places());
    }

    [Fact]
    public void A_move_that_the_server_refuses_leaves_no_trace()
    {
        Begin(fuel: 12);
        var start = Places();
        game.Sweep((28, 31), (34, 34));
        game.Click("icon_drehen_verschieben");
        game.Click("RotateButton");
        game.Click("RotateButton");
        // Taken away on the server after the game has read 12, so the button can still be clicked
        // and it is the server that refuses.
        game.OnServer(player => player.Get<Wallet>()[Currency.Fuel] = 0);
        game.Expect("There is not enough Fuel");
        game.Click("ConfirmButton");
        game.Answer("Yes");
        // The game shows the move before the server has answered; the refusal has to undo it.
        Assert.NotEqual(start, Places());

        var entered = false;
        // Subscribed before the notice is closed, so that the end of the loading can't be missed.
        game.Service<IMessageBus>().Subscribe<LoadingScreenHiddenMessage>(_ => entered = true);
        game.Until(() => game.Shows("Not enough fuel"), "the player is told", 90);
        game.Run(1);
        game.Player.Press(Key.Escape);
        game.Until(() => entered, "the park is loaded anew", 60);
        Assert.Equal(start, Places());
        Assert.Equal(0, game.Fuel);
    }

    [Fact]
    public void No_more_are_marked_than_it_can_take()
    {
        game.Start(player =>
        {
            // Fills seven columns of eight, column by column: number 49 lands on 34, 29.
            for (var i = 0; i < 56; i++) player.Place(Poppy, 28 + i / 8, 28 + i % 8);
        });
        game.Service<IInputManager>().StartInputMode(new RemoveMultipleInputMode());
        game.Sweep((28, 28), (35, 35));
        game.Picture("bulldozer-limit");
        Assert.True(game.Shows("Marked: 50, no more fit"));
        // Six full columns make 48, and two cells of the seventh make 50. The other six poppies
        // stay unmarked.
        Assert.Equal([.. new CellSet(28, 28, 6, 8), .. new CellSet(34, 28, 1, 2)], game.Marks.Invalid.Cells.ToHashSet());

        game.BreakDown();
        game.NothingIsBeingPlaced();
        Assert.Equal(56, game.Things(Poppy).Count);
    }

    private void Begin(int fuel)
    {
        game.Start(player => player.Balance(Currency.Fuel, fuel).Diamonds(5)
            .Place(Poppy, 29, 32).Place(Poppy, 30, 32).Place(Poppy, 31, 32).Place(Poppy, 32, 32).Place(Bench, 30, 33));
        game.OpenWarehouse();
        game.Click("BulldozerButton");
        game.Run(1);
    }

    /// <summary>
    /// Sorted, so the order in which the game lists its things doesn't matter. Poppies aren't told
    /// apart: two that swap places with the same rotation give the same list.
    /// </summary>
    private List<string> Places() =>
    [
        .. game.Things(Poppy).Concat(game.Things(Bench))
            .Select(thing => $"{thing.Spatial.OccupiedCells.Bounds} turned by {thing.Spatial.Rotation}").Order(),
    ];
}
