/*
 * Plays the growing and shrinking of an enclosure through the running game, then checks cells,
 * money, space and contents. A test prepares a player with Start and enters the mode by
 * ExtendEnclosure or its icon, then picks a block with Choose and buys or removes it with Confirm.
 * Choose needs that mode to be running, since it reads Chosen from Mode. The helpers at the end
 * look the enclosure, its cells and the bar up anew at every use, so they show the present state.
 * The last test skips the screen and hands shapes straight to the server feature.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Extensions;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Enclosures;

public sealed class ExtensionTests : PlayTest
{
    /// <summary>
    /// The tests place this enclosure with its corner at 28 24 or 28 28. It begins as 8 by 8 cells,
    /// so from 28 24 it covers 28 to 35 by 24 to 31, and the next blocks of 4 by 4 begin 4 cells
    /// further on.
    /// </summary>
    private const string Steppe = "enclosure_steppe_small", Fennec = "animal_fennec", Rock = "object_deco_steppe_1";

    private EnclosureDataProvider Enclosure => game.Thing(Steppe).GetModule<EnclosureDataProvider>()!;

    /// <summary>
    /// Null while any other input mode runs, which is how a test sees that extending has ended.
    /// </summary>
    private EnclosureBlockInputMode? Mode => game.Service<IInputManager>().GetCurrentInputMode() as EnclosureBlockInputMode;

    /// <summary>
    /// An 8 by 8 square covers the same cells at both rotations, so the same clicks and results
    /// must hold for 0 and 90.
    /// </summary>
    [Theory, InlineData(0), InlineData(90)]
    public void An_enclosure_grows_and_shrinks_block_by_block_and_all_in_it_stays_where_it_is(int rotation)
    {
        game.Start(player => player.Level(12).Coins(100).Watered().Place(Steppe, 28, 24, rotation)
            .Place(Fennec, 30, 29).Place(Rock, 29, 25).Place("object_trough_steppe", 33, 25));
        // Taken before the first block is bought, so that growing can be shown not to move what
        // stands inside.
        var trough = game.Thing("object_trough_steppe").Spatial.Cell;
        game.Click(35, 30);
        game.Click("icon_enlargen_enclosure");
        Choose(37, 30);
        Assert.False(CanConfirm, "The path is in the way.");
        Choose(29, 34);
        if (rotation == 0) game.Picture("enclosure-extending");
        // The second click must not buy a second block. Two purchases at 9 coins leave 82 of 100,
        // and a third would leave 73.
        Confirm(twice: true);
        Choose(34, 34);
        Confirm();
        game.Click("CancelButton");
        var record = Enclosure.Data;
        // Two blocks of 16 cells bring 64 to 96, and each adds 4 to the space, from 16 to 24.
        Assert.Equal((96, 2, 24, 8, 82L), (Cells.Count, record.Extensions, record.Space, record.DecoSpace, game.Balance()));
        Assert.Equal(trough, game.Thing("object_trough_steppe").Spatial.Cell);
        game.Agree();

        Enclosure.ExtendEnclosure();
        game.Click("icon_downsize_enclosure");
        // This is one of the blocks the enclosure began with, not an added one. The rock at 29 25
        // stands on it and goes to the warehouse, and 4 coins come back, from 82 to 86.
        Choose(30, 26);
        if (rotation == 0) game.Picture("enclosure-shrinking");
        Confirm(twice: true);
        Assert.Equal((1, 86L), (game.Held(Rock), game.Balance()));
        // With the corner block gone, the trough's block at 32 24 touches the rest only through
        // the block at 32 28. Taking that one would split the enclosure, so it can't be confirmed.
        Choose(34, 30);
        Assert.False(CanConfirm, "That would cut the trough's block off.");
        Choose(29, 34);
        Confirm();
        // The second removal brings the enclosure back to four blocks, its smallest size. The mode
        // then ends by itself after the message, without CancelButton.
        game.Until(() => game.Shows("It can't get smaller"), "the end of it");
        game.Answer("OK");
        Assert.Null(Mode);

        var shape = Cells;
        game.Restart();
        Assert.Equal(shape, Cells);
        // Four blocks remain, but not the first four, which is why the shape itself is compared
        // across the restart and not just its count.
        Assert.Equal((64, 0, 16, 90L), (shape.Count, Enclosure.Data.Extensions, Enclosure.Data.Space, game.Balance()));
    }

    /// <summary>Fennecs and squirrels live where he was offered a place for them.</summary>
    [Fact]
    public void One_of_the_enclosures_of_a_newcomer_can_grow()
    {
        string[] homes = [Steppe, "enclosure_forest_small", "enclosure_grass_small"];
        // The third home isn't placed here, because the small meadow is there from the beginning.
        game.Start(player => player.Level(6).Place(Steppe, 28, 28).Place(homes[1], 28, 20));
        Assert.Contains(homes, home => EnclosureExtensionInputMode.HasRoom(game.Thing(home)));
    }

    [Fact]
    public void Where_an_enclosure_has_no_room_to_grow_the_advisor_says_so()
    {
        game.Guidance = true;
        // One tree stands in each of the six blocks that touch the left, lower and upper sides.
        // The tree at 25 25, for example, blocks 24 to 27 by 24 to 27.
        game.Start(player =>
        {
            player.Level(12).Place(Steppe, 28, 24);
            // On its last side there is a path.
            foreach (var (x, y) in ((int, int)[])[(25, 25), (25, 29), (29, 21), (33, 21), (29, 33), (33, 33)]) player.Place("deco_tree_oak", x, y);
        });
        Enclosure.ExtendEnclosure();
        game.Until(() => game.Shows("Not enough room"), "she says so");
    }

    [Fact]
    public void An_animal_leaves_the_block_that_goes_and_a_decoration_keeps_it_while_a_need_is_open()
    {
        // The fennec stands on the added block at 28 32 and the rock on the one at 32 32. Setting
        // FoodTime a minute back opens the need for food. Enclosures[^1] is the steppe, as it was
        // placed last.
        game.Start(player => player.Level(12).Place(Steppe, 28, 24).Extended((0, 8), (4, 8))
            .Place(Fennec, 29, 34).Place(Rock, 33, 33).With(stored => stored.Park.Enclosures[^1].FoodTime = stored.Now.AddMinutes(-1)));
        Enclosure.ExtendEnclosure();
        game.Click("icon_downsize_enclosure");
        Choose(34, 34);
        Assert.False(CanConfirm);

        Choose(29, 34);
        Confirm();
        game.Click("CancelButton");
        game.Run(1);
        // The fennec stood on the block that was taken away, so its cell must now be among the 80
        // that are left of 96.
        Assert.Contains(game.Thing(Fennec).Spatial.Cell, Cells);
        Assert.Equal(80, Cells.Count);
    }

    [Fact]
    public void Who_takes_a_piece_away_is_asked_before_he_loses_the_food_that_stands_there()
    {
        // The trough stands on the added block and still holds 9 charges, which is what makes the
        // question come up.
        game.Start(player => player.Level(12).Place(Steppe, 28, 24).Extended((0, 8))
            .Place<EnclosureObject>("object_trough_steppe", 29, 33, static trough => trough.Charges = 9));
        Enclosure.ExtendEnclosure();
        game.Click("icon_downsize_enclosure");
        Choose(29, 34);
        game.Click("ConfirmButton");
        game.Answer("No");
        // After "No" the block is still there and the mode still runs, so the same button can ask
        // again.
        Assert.Equal(1, Enclosure.Data.Extensions);
        game.Click("ConfirmButton");
        game.Answer("Yes");
        game.Run(1);
        Assert.Equal((0, 1), (Enclosure.Data.Extensions, game.Held("object_trough_steppe")));
    }

    [Fact]
    public void When_a_turn_is_called_off_the_fence_is_on_its_cells_again_and_none_of_it_stays_a_ghost()
    {
        // The added block lies left of the corner, so the shape is no longer square and a turn
        // really changes which cells the fence must follow.
        game.Start(player => player.Level(12).Coins(100).Place(Steppe, 28, 24).Extended((-4, 0)));
        var fence = ParkRenderComponent.Instance.GetSceneObjectByEntity(game.PickUp(game.Thing(Steppe)))!;
        game.Click("RotateButton");
        game.Run(0.3);
        game.Click("CancelButton");
        AssertOnItsCells(fence);

        // The new piece gets sections that were left over by the turn.
        Enclosure.ExtendEnclosure();
        game.Run(0.6);
        // A section that still wore the ghost's material after being used again would fail here.
        Assert.All(fence.FindAllBelow<ModelRenderer>(), static part => Assert.Same(Material.Plain, part.Material));
    }

    [Fact]
    public void Where_a_turned_enclosure_has_grown_it_still_takes_its_fence_along()
    {
        game.Start(player => player.Level(12).Coins(100).Watered().Place(Steppe, 28, 28, rotation: 90));
        Enclosure.ExtendEnclosure();
        // This block lies below the corner at 28 28, on rows 24 to 27, so a turned enclosure grows
        // towards its negative side.
        Choose(30, 26);
        Confirm();
        game.Click("CancelButton");
        var fence = ParkRenderComponent.Instance.GetSceneObjectByEntity(game.PickUp(game.Thing(Steppe)))!;
        game.Click("ArrowXPos");
        // The cells are read from the entity while it is being moved, so fence and entity must
        // have moved alike. After the cancel both must be back.
        AssertOnItsCells(fence);
        game.Click("CancelButton");
        AssertOnItsCells(fence);
    }

    [Fact]
    public void Indoors_each_piece_is_marked_above_its_floor()
    {
        game.Start(player => player.Level(30).Coins(50_000).In("park_terra"));
        game.Go("park_terra");
        var home = game.Thing("enclosure_terra_steppe");
        home.GetModule<EnclosureDataProvider>()!.ExtendEnclosure();
        game.Run(0.6);
        var first = Mode!.Chosen;
        // The click goes to the block below the corner, to make the choice change from the one the
        // mode began with.
        game.Click(home.Spatial.Cell.X + 1, home.Spatial.Cell.Y - 2);
        game.Run(0.3);
        Assert.NotEqual(first, Mode.Chosen);
        Assert.All(
            game.Marks.Object.FindAllBelow<ModelRenderer>().Where(static mark => mark.Object.Name.EndsWith("Cell")),
            static mark => Assert.True(mark.Transform.Position.Y >= ParkHeights.EnclosureFloor));
    }

    /// <summary>
    /// The percentage is the share still to be paid: 100 shows the full 9 coins, and 50 shows 4, as
    /// 4.5 is rounded down.
    /// </summary>
    [Theory]
    [InlineData(50, 4, 100, 9), InlineData(100, 9, 50, 4)]
    public void A_block_costs_what_the_bar_says_when_a_sale_begins_or_ends_meanwhile(int percent, int shown, int later, int paid)
    {
        Modifier[] sale = [new Discount(DiscountKind.EnclosureExtension, percent)];
        // The player owns exactly the later price. In the first case a charge at the old price
        // would leave 5 coins, and in the second he can't afford the block until the sale has
        // begun.
        game.Start(player => player.Level(12).Coins(paid).Place(Steppe, 28, 24));
        game.BeginEvent(sale);
        Enclosure.ExtendEnclosure();
        Choose(29, 34);
        Assert.Equal(shown, Shown());
        // The array given to BeginEvent is changed in place, and the message is published by hand
        // to announce it. The bar has to take up the new price while the block stays chosen.
        sale[0] = new Discount(DiscountKind.EnclosureExtension, later);
        game.Service<IMessageBus>().Publish(new EventsChangedMessage(game.Service<IEventManager>()));
        game.Run(0.1);
        Assert.Equal(paid, Shown());
        Confirm();
        Assert.Equal(0, game.Balance());

        long Shown() => game.Host.World.Find<PlacementButtonProvider>()!.PriceDisplay.Price!.Amount;
    }

    [Fact]
    public void The_server_takes_only_one_block_on_free_land_at_its_price()
    {
        // Set inside the preparation, as the feature is reached through the prepared player. Start
        // must therefore have run before Grow or Refuses uses it.
        EnclosureExtensions server = null!;
        game.Start(player => server = player.Coins(100).Place(Steppe, 28, 24).Feature<EnclosureExtensions>());
        var id = Enclosure.Id;
        // Each shape breaks one rule: two blocks at once, a block off the grid of four, the path
        // on the right side, and a wrong price. The first three carry the true price of 9, so that
        // the price isn't what gets them refused.
        Grow("by one block", 9, (0, 8), (4, 8));
        Grow("by one block", 9, (2, 8));
        Grow("can't grow onto", 9, (8, 4));
        Grow("price has changed", 1, (0, 8));
        // Without one of its four blocks the enclosure would have 48 cells, fewer than the 64 it
        // began with.
        var shrunk = new CellSet(0, 0, 8, 8);
        shrunk.Remove(4, 4, 4, 4);
        game.Refuses("MinSize", player => server.RemoveEnclosureExtension(player, id, 28, 24, EnclosureShape.Write(shrunk)));

        // Builds the whole shape the client would send, the first 8 by 8 cells plus the blocks,
        // counted from the enclosure's corner.
        void Grow(string why, int coins, params (int X, int Y)[] blocks)
        {
            var shape = new CellSet(0, 0, 8, 8);
            foreach (var (x, y) in blocks) shape.Add(x, y, 4, 4);
            game.Refuses(why, player => server.ExtendEnclosure(player, id, 28, 24, EnclosureShape.Write(shape), new BalancePrice(coins)));
        }
    }

    private bool CanConfirm => game.Host.World.Find<PlacementButtonProvider>()!.ConfirmEnabled;

    private HashSet<Cell> Cells => [.. game.Thing(Steppe).Spatial.OccupiedCells];

    /// <summary>
    /// Half a cell is added in both directions before the position is turned into a cell, so that a
    /// section on the edge between two cells isn't rounded to the wrong one.
    /// </summary>
    private void AssertOnItsCells(SceneObject fence) => Assert.All(fence.FindAllBelow<FenceSection>(), section =>
        Assert.Contains((section.Transform.Position + new Vector3(0.5f, 0, 0.5f)).FromWorldToCell(), Cells));

    /// <summary>
    /// Lets the previous step settle, clicks the cell and waits for the choice. The distance is 0
    /// for every cell of the chosen block, so a click that picked another block or none fails here
    /// and not later.
    /// </summary>
    private void Choose(int x, int y)
    {
        game.Run(0.6);
        game.Click(x, y);
        game.Run(0.3);
        Assert.Equal(0, Mode!.Chosen.SquaredDistanceTo(x, y));
    }

    /// <param name="twice">As those do who double-click everything. One block is meant.</param>
    private void Confirm(bool twice = false)
    {
        game.Click("ConfirmButton");
        // Clicks the button's place on the screen at once, without game time in between, as a real
        // second click would.
        if (twice) game.Player.Click(game.Host.World.Find<PlacementButtonProvider>()!.ConfirmButton.Object.Find<Element>()!.ToPixels(new(20)));
        game.Run(0.6);
    }
}
