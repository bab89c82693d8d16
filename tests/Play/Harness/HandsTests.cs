/*
 * Tests the harness itself in a running game: what was prepared on the server must arrive in the
 * game, and clicks, sweeps and drags must meet the same obstacles as a player's. Each test starts
 * the game first and only then asks it for services and things. The nested classes are probes:
 * Painting collects the cells its input mode is given, a Treat can be dragged, and a Taker keeps
 * what is dropped on it. Refused clicks are told apart by the text of their exception.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Ui.Kit.Dragging;
using Halvorn.Fennic.Ui.Popups;
using Xunit.Sdk;

namespace Halvorn.Tests.Play.Harness;

/// <summary>What all other play tests rely on: the player is as prepared, and the hands reach what a player reaches.</summary>
public sealed class HandsTests : PlayTest
{
    /// <summary>
    /// Looked up at each use, because the game starts only inside the tests.
    /// </summary>
    private IMessageBus Bus => game.Service<IMessageBus>();

    [Fact]
    public void A_prepared_player_has_things_that_are_clicked_however_the_camera_stands()
    {
        game.Start(player => player.Level(12).Coins(5000).Stock("deco_flower_daisy", 4)
            .Place("deco_bench_wood", 30, 32).Place("animal_rabbit", 29, 42));
        Assert.Equal(12, game.Service<IUserLevelProvider>().Level!.Level);
        Assert.Equal(5000, game.Coins);
        Assert.Equal(4, game.Service<IProductManager>().GetWarehouse().GetProductCount("product_deco_flower_daisy"));
        // The rabbit was placed on 29 42, within the meadow from 27 40 to 34 47, so Place gave it
        // that enclosure's id, which must still match after the login.
        Assert.Equal(
            game.Thing("enclosure_grass_small").GetModule<EnclosureDataProvider>()!.Id,
            game.Thing("animal_rabbit").GetModule<AnimalDataProvider>()!.Data.EnclosureInstanceId);

        // The camera leaves its first view, so the clicks below have to find the things wherever
        // they now stand on the screen.
        game.Player.Drag(new(400, 300), new(1100, 300), button: PointerButton.Right);
        game.Player.Turn(new(640, 360), 8);
        game.Run(1);
        List<GameEntity> clicked = [];
        Bus.Subscribe<GameEntityClickedMessage>(message => clicked.Add(message.Entity));
        foreach (var thing in new[] { game.Thing("deco_bench_wood", 30, 32), game.Thing("building_ticket_office") })
        {
            // Emptied for each thing, so the comparison below demands exactly one click message,
            // for this thing and no neighbour.
            clicked.Clear();
            game.Click(thing);
            Assert.Equal([thing], clicked);
            // A menu left open by this click could cover the next thing.
            Bus.Publish(new HideContextMenuMessage(this));
        }
    }

    [Fact]
    public void A_sweep_leaves_out_no_cell()
    {
        game.Start();
        var mode = new Painting();
        game.Service<IInputManager>().StartInputMode(mode);
        game.Sweep((28, 28), (34, 28), (34, 32));
        // The first leg covers x 28 to 34, seven cells, and the second y 28 to 32, five cells.
        // They share the corner 34 28, so 11 cells are expected; one skipped in a fast move would
        // be missing here.
        Assert.Equal([.. new CellSet(28, 28, 7, 1).Union(new CellSet(34, 28, 1, 5))], mode.Cells);
    }

    [Fact]
    public void Something_far_down_a_list_is_pulled_out_and_dropped_on_a_cell()
    {
        game.Start(player => player.Place("deco_bench_wood", 30, 32));
        var bench = new Taker();
        game.Thing("deco_bench_wood", 30, 32).AddModule(bench);
        var column = game.Host.World.Create("Shelf").Add(new CanvasRoot { Order = 100 })
            .Object.Create("List").Add(new ScrollView { Anchor = Spot.Left, Size = new(120, 300) }).Object.Create("Rows").Add(new Column());
        // Twenty rows of 60 need at least 1200 in a view 300 high. Row 17 starts at 960 or lower,
        // so the list must scroll before it can be gripped.
        for (var number = 1; number <= 20; number++)
        {
            var row = column.Object.Create($"Treat {number}");
            row.Add(new Panel { Size = new(100, 60) });
            row.Add(new Treat());
            row.Add<DragObject>();
        }
        // A drop is taken by the bench's model, which comes later than the park.
        game.LookAt(30, 32);
        game.Picture("hands-shelf");
        game.Run(3);
        game.Drag("Treat 17", 30, 32);
        Assert.Equal("Treat 17", bench.Dropped);
    }

    [Fact]
    public void What_a_player_cannot_reach_is_not_clicked()
    {
        game.Start();
        var answered = false;
        Bus.Show(new ShowTextMessageYesNo(this, "Really?", "A question", "icon_attention", _ => answered = true));
        var popup = game.Popup<StandardNotification>().Object.Find<Element>()!;
        // The open question lies over both the buttons and the park, so one of each is tried.
        Unreachable("is covered by", () => game.Click("MenuToggleButton"));
        Unreachable("is covered by", () => game.Click(game.Thing("building_ticket_office")));
        // Switching off the popup's own element must also stop the button inside it; it is
        // switched on again for the real answer.
        popup.Interactable = false;
        Unreachable("is switched off", () => game.Answer("Yes"));
        popup.Interactable = true;
        game.Answer("Yes");
        Assert.True(answered);

        Bus.Publish(new BlockInputMessage(this, true));
        Unreachable("is off the screen", () => game.Click(200, 200));
    }

    /// <summary>
    /// Assert.Throws accepts only this exact exception type, and the text must give the expected
    /// reason, so an attempt that fails for another cause does not pass.
    /// </summary>
    private static void Unreachable(string why, Action attempt) => Assert.Contains(why, Assert.Throws<OutOfReachException>(attempt).Message);

    /// <summary>
    /// Hands over its row's name when dragged, which lets the test tell whether the right row
    /// arrived.
    /// </summary>
    private sealed class Treat : Component, IDragObjectDataProvider
    {
        public Sprite? Sprite => null;
        public object DragSource => Object.Name;
        public Transform DragObjectPosition => Transform;
        public DragDropControle? DragControle() => null;
        public DragCursorType DragCursorType => DragCursorType.Default;
        public bool MayDrag() => true;
    }

    /// <summary>
    /// Accepts whatever is dropped, so a wrong row shows up in Dropped, which stays null until the
    /// first drop.
    /// </summary>
    private sealed class Taker : IEntityDropHandler
    {
        public object? Dropped { get; private set; }

        public bool MayDrop(object dragged) => true;
        public void HandleDrop(object dragged) => Dropped = dragged;
    }

    private sealed class Painting : Dawdling
    {
        public HashSet<Cell> Cells { get; } = [];

        protected override void OnCurrentCellSet(Cell? cell, bool changed)
        {
            // There may be no current cell, and that is skipped. Repeats vanish in the set, so the
            // changed flag is not needed.
            if (cell is not null) Cells.Add(cell);
        }
    }
}
