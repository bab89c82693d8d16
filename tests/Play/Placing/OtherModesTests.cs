/*
 * Exercises input modes that build on placing, mostly through a running game: a mode with its own
 * step size, button and info lines, red marks that come and go by message, the mesh of a single
 * mark, and the question asked when a guest is given up. The nested Growing mode feeds the first
 * test fixed numbers, and the lines that test expects follow from them. The mesh needs no game, as
 * its triangles are simply measured.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Tiles;
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Input.Placing.Overlays;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Enclosures;

namespace Halvorn.Tests.Play.Placing;

/// <summary>What the modes of other features get from placing.</summary>
public sealed class OtherModesTests : PlayTest
{
    private const string Daisy = "deco_flower_daisy";

    [Fact]
    public void A_mode_brings_its_own_steps_buttons_and_lines_and_takes_them_along()
    {
        game.Start(player => player.Place(Daisy, 30, 30));
        var mode = new Growing(game.Thing(Daisy, 30, 30));
        game.Service<IInputManager>().StartInputMode(mode);
        // The step is two cells from the start at (30, 30), so a click on (33, 31) lands on (32,
        // 30), and one press of the arrow then adds two to Y.
        game.Click(33, 31);
        Assert.Equal(Cell.GetCell(32, 30), mode.Entity.Spatial.Cell);
        game.Click("ArrowYPos");
        Assert.Equal(Cell.GetCell(32, 32), mode.Entity.Spatial.Cell);

        // Pressing the button runs OnUpdateText, which is how "One more" gets among the lines
        // expected below.
        game.Click(game.Host.World.Find<InputModeButtonViewModel>()!.Object.Find<Element>()!);
        game.Picture("placing-bar-whole");
        string[] lines = ["One more", "Animals: 2 of 2 (up to 4 with more room)", "Pieces until the next animal fits: 2"];
        Assert.All(lines, line => Assert.True(game.Shows(line), line));
        Assert.False(game.Shows("RotateButton"));

        // The plain placing mode takes over while Growing is still unconfirmed, so the thing has
        // to be back at its first cell, with the lines and the button gone.
        mode.Entity.GetModule<EntityPlacementModule>()!.StartPlacementMode();
        Assert.Equal(Cell.GetCell(30, 30), game.Ghost.Spatial.Cell);
        Assert.DoesNotContain(lines, game.Shows);
        Assert.Null(game.Host.World.Find<InputModeButtonViewModel>());
        game.Click("CancelButton");
    }

    [Fact]
    public void Red_marks_add_up_and_go_one_by_one()
    {
        game.Start();
        var (bus, twice) = (game.Service<IMessageBus>(), Cell.GetCell(30, 30));
        // The first two messages leave (30, 30) marked twice and the rest of 28 to 35 once. Hiding
        // 20 to 49 takes one mark from each cell, so just the doubled one remains.
        bus.Publish(new ShowInvalidCellsMessage(this, new CellSet(28, 28, 8, 8), hideOld: true));
        bus.Publish(new ShowInvalidCellsMessage(this, [twice], hideOld: false));
        bus.Publish(new HideInvalidCellsMessage(this, new CellSet(20, 20, 30, 30)));
        Assert.Equal([twice], game.Marks.Invalid.Cells);
    }

    /// <summary>
    /// With a margin of 0.25, CORNER_W loses a strip on two sides: 0.75 * 0.75 = 0.5625, with its
    /// middle at 0.25 + 0.375. TIP_E loses only a notch of 0.25 * 0.25, leaving 0.9375. Two tips
    /// lose two notches, and the middle stays at 0.5 because they lie at opposite ends of X.
    /// </summary>
    [Theory]
    [InlineData(Tile.CENTRAL, 1, 0.5f), InlineData(Tile.CORNER_W, 0.5625f, 0.625f), InlineData(Tile.TIP_E, 0.9375f, 0.475f)]
    [InlineData(Tile.TIP_N | Tile.TIP_E, 0.875f, 0.5f)]
    public void A_mark_keeps_its_margin_from_where_the_area_ends(int tile, float area, float middleX)
    {
        var mesh = new CellMeshes(0xFFFFFF).Get(0.25f, tile);
        // The area is signed: a triangle wound the other way round would count as negative and
        // spoil the sum, so this tests the winding as well.
        var parts = mesh.Triangles.Select(corner => mesh.Corners[corner].Position).Chunk(3)
            .Select(at => (Area: Vector3.Cross(at[1] - at[0], at[2] - at[0]).Y / 2, X: at.Average(corner => corner.X))).ToList();
        Assert.Equal(area, parts.Sum(part => part.Area), 0.001f);
        // The middles are weighted by area, so the result doesn't depend on how the shape is cut
        // into triangles.
        Assert.Equal(middleX, parts.Sum(part => part.Area * part.X) / area, 0.001f);
    }

    /// <summary>
    /// A null answer means that nothing is asked and the callback has to run by itself. With a
    /// lounge both callbacks run, "placed" before "cancelled", and the joined string holds that
    /// order.
    /// </summary>
    [Theory]
    [InlineData(false, false, null, "cancelled"), InlineData(true, false, "No", "cancelled")]
    [InlineData(true, true, "OK", "placed cancelled")]
    public void A_guest_given_up_in_a_full_park_goes_to_the_lounge_if_there_is_one(bool full, bool lounge, string? answer, string end)
    {
        game.Start(player =>
        {
            player.Place(lounge ? "building_npc_lounge" : Daisy, 28, 28);
            for (var i = 0; full && i < 8; i++) player.Place("npc_girl", 28, 28);
        });
        List<string> done = [];
        new NPCPlaceableModule(new GameEntity(), game.Service<INPCManager>()).ConfirmCancel(() => done.Add("placed"), () => done.Add("cancelled"));
        if (answer is not null) game.Answer(answer);
        Assert.Equal(end, string.Join(' ', done));
    }

    private sealed class Growing(GameEntity entity) : MoveEntityInputMode(entity, stepSize: 2), IButtonProviderInputMode, IInfoTextInputMode
    {
        /// <summary>
        /// Null until something outside the mode sets it, and the button does nothing as long as it
        /// is.
        /// </summary>
        public Action<string>? OnUpdateText { get; set; }

        public override IBasePrice Price { get; } = new VOPrice(12, Currency.Default);

        /// <summary>
        /// A space of 25 at 10 for each animal carries two, hence "2 of 2"; a third would need 30,
        /// and Most gives the 4 in the line.
        /// </summary>
        public override RoomMates? RoomMates => new(Current: 2, Space: 25, NeededSpace: 10, Most: 4);

        public IEnumerable<InputModeButtonConfig> GetButtonConfigs() => [new("plus", () => OnUpdateText?.Invoke("One more"))];
    }
}
