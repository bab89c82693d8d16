/*
 * Checks that placing a thing and the windows, dialogues and pins around it don't get into each
 * other's way. Each test starts a game with a prepared player, takes a thing in hand from the
 * warehouse, the park, a window or by buying it, and then lets something else compete for the
 * pointer, the keys or the screen. What counts at the end is whether the ghost is still held,
 * whether it is gone, and what the player owns.
 */
using System.Text;
using Halvorn.Core.Cells;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Guidance.Dialogues;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Dialogues;
using Halvorn.Tests.Play.Enclosures;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;

namespace Halvorn.Tests.Play.Placing;

/// <summary>How placing gets along with the windows, popups and pins around it.</summary>
public sealed class FromWindowsTests : PlayTest
{
    private const string Home = "enclosure_steppe_small", Daisy = "deco_flower_daisy", Bench = "deco_bench_wood";

    [Fact]
    public void A_new_player_drags_his_first_enclosure_out_of_the_warehouse()
    {
        game.Start();
        game.OpenWarehouse();
        game.Drag(Card(Home), 28, 28);
        game.Picture("placing-start-stock");
        game.Click("ConfirmButton");
        game.NothingIsBeingPlaced();
        // Nothing is clicked to open the warehouse again: it has to come back by itself once the
        // placing is confirmed.
        game.Until(() => game.WarehouseWindow is { IsOpen: true }, "the warehouse to come back with the fennec");

        game.Restart();
        Assert.Equal((Cell.GetCell(28, 28), 0), (game.Thing(Home).Spatial.Cell, game.Held(Home)));
    }

    [Theory]
    [InlineData(Home, 27, 26), InlineData("building_store_drink_small", 30, 30)]
    public void What_is_let_go_a_step_beside_a_path_goes_to_it(string thing, int x, int y)
    {
        game.Start(player => player.Level(3).Stock(thing));
        game.OpenWarehouse();
        game.Drag(Card(thing), x, y);
        game.Run(0.5);
        game.Picture($"placing-beside-path-{thing}");
        Assert.True(game.CanClick("ConfirmButton"));
        Assert.True(game.Ghost.GetModule<PathNetworkConnectionModule>()!.IsReached);
        game.Click("CancelButton");
    }

    [Fact]
    public void What_the_game_cannot_build_stays_in_the_warehouse()
    {
        // A picture that an earlier run has left would hide that it has no model.
        var novelty = $"deco_{Guid.NewGuid():N}";
        game.AddRows("decorations", $"{novelty}\tNovelty\tNeuheit\tobject\tflower\t1\t3\t1\t1\t1\t\t\t4\t8\t\t\t");
        game.Expect($"There is no model \"{novelty}\"");
        game.Start(player => player.Stock(novelty));
        game.OpenWarehouse();
        game.Until(() => game.Host.World.Find<Spinner>() is null, "all pictures are taken");
        game.Drag(Card(novelty), 30, 32);
        game.NothingIsBeingPlaced();
        Assert.Equal(1, game.Held(novelty));
    }

    [Fact]
    public void Pins_let_the_pointer_through_as_long_as_something_is_moved()
    {
        game.Start(player => player.Place(Bench, 30, 32));
        var bench = game.PickUp(game.Thing(Bench, 30, 32));
        var plant = game.Things("deco_tree_birch").First(tree => TestGame.PinOf(tree) is not null);
        game.LookAt(plant.Spatial.Cell.X, plant.Spatial.Cell.Y);
        game.Run(1);
        var pin = TestGame.PinOf(plant)!.Object.Find<Element>()!;
        var before = bench.Spatial.Cell;
        // The click falls on the middle of the pin and has to go through to the ground, so the
        // bench moves there and the pin stays.
        game.Player.Click(pin.ToPixels(new(pin.Width / 2, pin.Height / 2)));
        Assert.NotEqual(before, game.Ghost.Spatial.Cell);
        Assert.NotNull(TestGame.PinOf(plant));

        // With nothing in hand any more, the same pin takes its click and goes.
        game.Click("CancelButton");
        game.ClickPin(plant);
        Assert.Null(TestGame.PinOf(plant));
    }

    [Fact]
    public void Keys_that_are_meant_for_the_warehouse_leave_the_ghost_alone()
    {
        game.Start(player => player.Place(Bench, 30, 32));
        var bench = game.PickUp(game.Thing(Bench, 30, 32));
        game.OpenWarehouse();
        game.Click("SearchInput");
        // Escape has to come last, since it closes the warehouse. R and Enter belong to the search
        // field; otherwise the bench would have been turned or put down.
        foreach (var key in new[] { Key.R, Key.Enter, Key.Escape }) game.Player.Press(key);
        game.Run(0.5);
        Assert.Null(game.WarehouseWindow);
        Assert.Equal((bench, 0), (game.Ghost, bench.Spatial.Rotation));
        // With the warehouse closed, the same key now reaches the placing and ends it.
        game.Player.Press(Key.Escape);
        game.NothingIsBeingPlaced();
    }

    [Fact]
    public void Who_has_waited_for_the_window_to_close_lets_the_player_place_what_he_took_from_it()
    {
        const int X = PreparedEnclosures.MeadowX, Y = PreparedEnclosures.MeadowY;
        game.Start(player => player.Level(12).Coins(5000).Watered().Furnished(X, Y, "animal_rabbit"));
        game.Click(X + 7, Y);
        game.Click("icon_info");
        game.Until(() => game.Shows("Place"), "the window");
        var dialogues = game.Service<IDialogueManager>();
        // The dialogue is started while the window is open, so it has to wait. Taking something
        // from the window closes it, but nothing may start during the 2 seconds of placing that
        // follow. Only when the window has come back and is closed for good does the dialogue get
        // its turn.
        dialogues.StartDialogue(dialogues.GetDialogueById(DialogueTemplates.IdOf("dialogue_quest_08_rabbits")));
        game.Click("Place");
        game.Run(2);
        Assert.False(game.InDialogue);
        game.Click("CancelButton");
        game.Until(() => game.Shows("Place"), "the window again");
        game.Player.Press(Key.Escape);
        game.Until(() => game.InDialogue, "it is his turn");
    }

    [Theory]
    [InlineData("yes", 2), InlineData("escape", 0), InlineData("error", 0)]
    public void A_price_in_diamonds_is_asked_about_once_and_no_ghost_outlasts_the_question(string answer, int bought)
    {
        var table = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "content/server/tables/decorations.tsv"));
        // The price of 4 becomes 4 diamonds by replacing text in the table, which has to be served
        // before the game starts. If the columns change, the replacement finds nothing and the
        // question never comes.
        game.Serve("tables/decorations.tsv", Encoding.UTF8.GetBytes(table.Replace("\tflower\t1\t4\t", "\tflower\t1\t4 premium\t")));
        game.Start();
        var (daisies, diamonds) = (game.Things(Daisy).Count, game.Balance(Currency.Premium));
        game.TakeOut(Daisy, 30, 32, buy: true);
        game.Click(30, 32);
        game.Click("ConfirmButton");
        game.Popup<StandardNotification>();
        game.Picture("placing-question");
        switch (answer)
        {
            // The answer places the first daisy and the second confirmation places another without
            // asking, so two are bought for 2 * 4 = 8 diamonds. Cancelling then puts away the
            // ghost that is still held.
            case "yes":
                game.Answer("Yes");
                game.Click("ConfirmButton");
                game.Click("CancelButton");
                break;
            case "escape": game.Player.Press(Key.Escape); break;
            default: game.BreakDown(); break;
        }
        game.Run(1);
        game.NothingIsBeingPlaced();
        Assert.Equal((daisies + bought, diamonds - 4 * bought), (game.Things(Daisy).Count, game.Balance(Currency.Premium)));
    }

    /// <summary>
    /// Finds the card by its product id and fails unless there is exactly one, so the warehouse has
    /// to be open. Entries without data are passed over.
    /// </summary>
    private Element Card(string thing) => game.Host.World.FindAll<WarehouseProductViewModel>()
        .Single(entry => entry.Data?.ProductId == $"product_{thing}").Object.Find<Element>()!;
}
