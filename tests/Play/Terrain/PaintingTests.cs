/*
 * Plays the terrain editor of a park as a player would and compares the land the game holds, the
 * fuel gauge of the editor and the balance after paying. Begin opens the editor through the
 * warehouse, a kind of land is chosen from the palette, strokes lay it block by block, and
 * ConfirmButton with "Yes" buys it. Paint shows in At before it is bought, and cancelling or a
 * refusal by the server takes it back. The test over several parks starts the input mode itself
 * and injects cells in place of pointer events, so that it can cover large areas.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Features.Terrain;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Ui.ParkTexts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;

namespace Halvorn.Tests.Play.Terrain;

public sealed class PaintingTests : PlayTest
{
    private const string Grass = "terrain_grass", Water = "terrain_water";

    /// <summary>
    /// Fuel that would be left after the present paint, out of what the player has. It is read from
    /// the open widget at each use, so the editor must be open, and a value needed later has to be
    /// stored.
    /// </summary>
    private string Gauge => game.Host.World.Find<EditTerrainWidget>()!.ProgressBar.ProgressLabel;

    [Fact]
    public void A_pond_is_painted_around_a_bench_paid_by_the_block_and_still_there_after_a_restart()
    {
        game.Start(player => player.Place("deco_bench_wood", 32, 32));
        List<string> told = [];
        game.Service<IMessageBus>().Subscribe<ShowScrollingMessageMessage>(message => told.Add(message.State.Text));
        Begin();
        // No kind of land has been chosen yet, so this stroke must leave nothing to confirm.
        game.Sweep((28, 32), (31, 32));
        Assert.False(game.CanClick("ConfirmButton"));

        game.Click("Pond");
        game.Sweep((28, 32), (35, 32), (35, 35), (28, 35));
        Assert.Equal(["What stands here needs land"], told);
        // The stroke runs round 8 by 4 cells, which are eight blocks of two by two. The block with
        // the bench is refused and seven are painted at 4 fuel each: 60 - 28 = 32.
        Assert.Equal((Water, Grass, "32/60"), (At(29, 33), At(32, 32), Gauge));
        game.Run(0.5);
        game.Picture("terrain-painting");

        // Painted over, a block costs what it has last become; painted back, nothing. Land that is for sale takes no paint.
        game.Click("Sand");
        game.Click(34, 34);
        game.Click(22, 34);
        game.Click("Grass");
        game.Click(34, 32);
        game.Click(52, 41);
        // Five pond blocks remain, for 20 fuel, and the one turned back to grass is free again. Of
        // the 23 fuel spent, that leaves 3 for the other clicks.
        Assert.Equal((Grass, "37/60"), (At(22, 34), Gauge));
        game.Click("ConfirmButton");
        game.Answer("Yes");
        Assert.Equal(37, game.Fuel);

        game.Go("park_main");
        Assert.Equal(Water, At(29, 33));
        game.Restart();
        Assert.Equal((Water, "terrain_sand", Grass, 37), (At(29, 33), At(35, 35), At(52, 41), game.Fuel));
    }

    [Fact]
    public void Paint_that_is_cancelled_or_refused_leaves_no_trace()
    {
        game.Start(player => player.Balance(Currency.Fuel, 10));
        Begin();
        game.Click("Pond");
        game.Sweep((28, 32), (35, 32));
        game.Click("ConfirmButton");
        game.Popup<INotification>();
        // He holds the key for a while, and only the question goes.
        foreach (var repeated in (bool[])[false, true, true, true])
        {
            // The first event is a fresh press and the other three are repeats of the held key. A
            // repeat that counted as a press could reach the editor behind the popup and drop the
            // paint, which the check for water below rules out.
            game.Host.World.System<InputState>().Post(new KeyEvent(Key.Escape, Down: true, repeated));
            game.Run(0.15);
        }
        game.Host.World.System<InputState>().Post(new KeyEvent(Key.Escape, Down: false));
        game.Run(0.5);
        Assert.Equal((Water, null), (At(28, 32), TestGame.FrontPopup));
        game.Click("CancelButton");
        Assert.Equal((Grass, 10), (At(28, 32), game.Fuel));

        Begin();
        game.Click("Pond");
        game.Click(30, 32);
        // Only the server's wallet is emptied. The game still believes in 10 fuel and lets him
        // confirm, so the refusal comes from the server, and the game has to give back both land
        // and fuel.
        game.OnServer(player => player.Get<Wallet>()[Currency.Fuel] = 0);
        game.Expect("There is not enough Fuel");
        game.Click("ConfirmButton");
        game.Answer("Yes");
        game.Until(() => At(30, 32) == Grass, "the paint is gone", 90);
        Assert.Equal(10, game.Fuel);
        // The check that ends a play test compares game and server, and would otherwise find 10
        // against 0.
        game.OnServer(player => player.Get<Wallet>()[Currency.Fuel] = 10);
    }

    [Fact]
    public void Two_fingers_move_the_view_and_only_one_paints()
    {
        game.Start();
        Begin();
        game.Click("Pond");
        var (middle, near, far) = (new Vector2(640, 330), new Vector2(40, 0), new Vector2(220, 0));
        var zoom = ParkInputComponent.Instance.CameraComponent.Zoom;
        // The fingers go from 80 to 440 pixels apart around one middle: the zoom must change and
        // the gauge must not.
        game.Player.Touch(0.5, (middle - near, middle - far), (middle + near, middle + far));
        Assert.NotEqual(zoom, ParkInputComponent.Instance.CameraComponent.Zoom);
        Assert.Equal("60/60", Gauge);
        game.Player.Touch(0.5, (middle, middle + far));
        Assert.NotEqual("60/60", Gauge);
        game.Click("CancelButton");
    }

    [Fact]
    public void Who_confirms_in_the_middle_of_a_stroke_pays_for_what_he_was_asked_about()
    {
        game.Start();
        Begin();
        game.Click("Pond");
        game.Player.Down(new(500, 330));
        game.Player.Point(new(580, 330));
        // Kept while the button is still down, because the pointer moves on after Enter and must
        // not add to the price.
        var asked = Gauge;
        game.Player.Press(Key.Enter);
        game.Player.Point(new(780, 330));
        game.Player.Up(new(780, 330));
        game.Answer("Yes");
        game.Agree();
        Assert.Equal(asked, $"{game.Fuel}/60");
        // Had the stroke painted nothing, "60/60" would match as well; this range demands a real
        // purchase.
        Assert.InRange(game.Fuel, 1, 59);
    }

    [Fact]
    public void The_palette_fits_a_small_screen_in_German_and_the_brush_may_leave_the_map()
    {
        (game.Language, game.Size) = ("DE", (800, 600));
        game.Start();
        Begin();
        game.Click("Teich");
        var input = game.Service<IInputManager>();
        // The whole stroke lies at x = -90 and must cost nothing. The 56 below is therefore 60
        // less the 4 for the single block at (30, 32).
        input.InjectDown(Cell.GetCell(-90, -90), null);
        input.InjectCurrentCell(Cell.GetCell(-90, ParkGrid.Size + 90));
        input.InjectUp(Cell.GetCell(-90, ParkGrid.Size + 90));
        game.Click(30, 32);
        game.PictureOfProducts("terrain-german");
        Assert.Equal("56/60", Gauge);
        Assert.True(game.CanClick("ConfirmButton") && game.CanClick("Blumen") && game.CanClick("MoreFuelButton"));
        game.Click("CancelButton");
    }

    /// <summary>Each is laid out by a plan of its own, with land that lies beyond what the game sends.</summary>
    [Theory]
    [InlineData("park_main")]
    [InlineData("park_zaz_ocean")]
    [InlineData("park_zaz_rehab")]
    [InlineData("park_zaz_second")]
    [InlineData("park_terra")]
    [InlineData("park_aqua")]
    [InlineData("park_nocta")]
    public void The_server_takes_whatever_the_game_lets_the_player_paint(string park)
    {
        game.Start(player => player.Balance(Currency.Fuel, 100_000).Features("terraterrain").Park(park));
        game.Go(park);
        var (input, terrain) = (game.Service<IInputManager>(), game.Service<ITerrainManager>());
        // False sorts before true, so dry land comes before water. Each kind is painted over what
        // the ones before it have left, and is bought and compared with the server before the
        // next.
        foreach (var land in terrain.GetTemplates().Where(land => land.AvailableInPark.Contains(park)).OrderBy(land => land.IsWater))
        {
            var mode = new EditTerrainInputMode();
            input.StartInputMode(mode);
            mode.SetActiveTerrain($"{land.Id}");
            // Blocks are two cells high, so a step of two gives each row of blocks one stroke.
            for (var y = 0; y < 80; y += 2)
            {
                input.InjectDown(Cell.GetCell(0, y), null);
                input.InjectCurrentCell(Cell.GetCell(90, y));
            }
            if (mode.Price.Amount == 0)
            {
                // It is there already, or is offered in vain.
                Assert.Contains($"{land.Id}", Land());
                continue;
            }

            game.Click("ConfirmButton");
            game.Answer("Yes");
            game.Agree();
        }
        // At least 100 fuel must be gone, so the test can't pass if no kind of land could be
        // painted.
        Assert.InRange(game.Fuel, 0, 99_900);

        // Walks the grid anew at each call and so sees what has been bought up to then. Locked
        // cells are left out, since land there says nothing about what the player can have.
        IEnumerable<string> Land() =>
            from x in Enumerable.Range(0, ParkGrid.Size)
            from y in Enumerable.Range(0, ParkGrid.Size)
            where game.Service<IExtensionManager>().IsPositionUnlocked(x, y)
            select At(x, y);
    }

    private void Begin()
    {
        game.OpenWarehouse();
        game.Click("TerrainButton");
        game.Run(1);
    }

    private string At(int x, int y) => $"{game.Service<ITerrainManager>().GetTerrainAt(x, y).Id}";
}
