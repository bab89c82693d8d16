/*
 * Tests the buying of land from the sign to the new ground: price, debris, building, paths and
 * refusals. A test usually starts a player with a given level and coins, clicks a sign through
 * LandHands, answers the question and then compares coins, signs and unlocked cells. Several go
 * around the screen on purpose, by setting the server's state directly or asking it to sell,
 * because game and server each have to keep the rules.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Debris;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Extensions;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Placing;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Extensions;

public sealed class LandTests : PlayTest
{
    /// <summary>From 8 20 to 23 35, for 275 coins from level 5 on, with two brambles and a stump.</summary>
    private const string West = "extension_main_01";

    /// <summary>
    /// Looked up anew at each use, as are the coins and signs below, so the tests can go on using
    /// them after a restart. A count that is to be compared later has to be stored first.
    /// </summary>
    private IExtensionManager Land => game.Service<IExtensionManager>();
    private long Coins => game.Service<IBalanceProvider>().GetBalance(Currency.Default);
    private static List<ExtensionPoint> Signs => [.. World.Current.FindAll<ExtensionPoint>()];

    [Fact]
    public void Land_that_is_bought_loses_its_sign_has_debris_can_be_built_on_and_stays()
    {
        game.Start(player => player.Level(5).Coins(1000).Stock("deco_flower_daisy"));
        var signs = Signs.Count;
        game.LookAt(18, 28);
        Picture("land-for-sale");
        game.ClickSign(West);
        game.Popup<StandardNotification>();
        game.Picture("land-offer");
        game.Answer("Yes");
        // Half a second after the purchase the firework is still to be seen; four more let it end
        // before the next picture.
        game.Run(0.5);
        game.Picture("land-firework");
        game.Run(4);
        game.Picture("land-bought");

        var debris = game.Things("debris_bramble").Concat(game.Things("debris_stump")).ToList();
        // 1000 coins less 275 leave 725, and one sign is gone.
        Assert.Equal((725, signs - 1), (Coins, Signs.Count));
        var covered = debris.SelectMany(pile => pile.Spatial.OccupiedCells).Distinct();
        // Three piles of four cells each. Cells are counted once and only inside the land, so
        // piles that overlapped or stuck out would give fewer than 12.
        Assert.Equal(3 * 4, covered.Count(new Rectangle2D(8, 20, 16, 16).Contains));
        Assert.All(debris, pile => Assert.NotNull(TestGame.PinOf(pile)));
        // Column 23 and row 20 are a corner of the land, which runs from 8 to 23 and from 20 to
        // 35, so this also checks its edge.
        game.Build("deco_flower_daisy", 23, 20);

        game.Restart();
        Assert.Equal((725, signs - 1), (Coins, Signs.Count));
        game.Thing("deco_flower_daisy", 23, 20);
        game.Thing("debris_stump");
    }

    /// <summary>Where he builds as he likes, the few places beside the other paths are soon taken.</summary>
    [Fact]
    public void On_his_first_new_land_a_newcomer_finds_room_beside_a_path()
    {
        // The land is given to him on the server before he starts, without a purchase, so his
        // level and coins play no part.
        game.Start(player => player.Level(4).Stock("enclosure_forest_small")
            .With(self => player.Feature<LandPurchases>().UnlockParkExtension(self, West, grantExtension: true)));
        game.TakeOut("enclosure_forest_small", 14, 30);
        Assert.True(game.Ghost.GetModule<PathNetworkConnectionModule>()!.IsReached);
        game.Click("CancelButton");
    }

    /// <summary>One cell aside, no piece of path would fit beside it.</summary>
    [Fact]
    public void Where_no_path_is_near_an_enclosure_leaves_room_for_one()
    {
        game.Start(player => player.Level(9).Stock("enclosure_forest_small")
            .Place("enclosure_forest_small", 28, 44).Place("enclosure_forest_small", 36, 44).Place("enclosure_forest_small", 44, 44)
            .With(self => player.Feature<LandPurchases>().UnlockParkExtension(self, "extension_main_05", grantExtension: true)));
        // Neither 15 nor 58 is a multiple of 4, so the enclosure has to move by itself to a place
        // that is, such as 16 and 56. Only then does it line up with pieces of path.
        game.TakeOut("enclosure_forest_small", 15, 58);
        game.Picture("land-without-path");
        var (place, reached) = (game.Ghost.Spatial.Cell, game.Ghost.GetModule<PathNetworkConnectionModule>()!.IsReached);
        Assert.Equal((false, 0, 0), (reached, place.X % 4, place.Y % 4));
        game.Click("CancelButton");
    }

    [Fact]
    public void Nothing_is_built_on_new_land_before_the_server_has_said_where_debris_lies()
    {
        // The detour is laid before the start, so that the connection runs through it and answers
        // can be held back later.
        var way = game.Detour();
        game.Start(player => player.Level(5).Coins(1000).Stock("deco_flower_daisy"));
        game.LookAt(18, 28);
        var patience = game.Player.Patience;
        (way.Wrong, game.Player.Patience) = (BadConnection.Fault.Late, 0);
        game.ClickSign(West);
        game.Answer("Yes");
        // The cell lies on the land just bought, whose purchase the server has not yet answered.
        // The flower can be held over it but not confirmed.
        game.TakeOut("deco_flower_daisy", 14, 28);
        game.Click(14, 28);
        Assert.False(game.CanClick("ConfirmButton"));
        game.Player.Press(Key.Escape);
        // Only now does the held answer arrive. The player's patience is put back after it, since
        // the steps below wait as usual.
        way.Release();
        game.Player.Patience = patience;
        game.Until(() => game.Things("debris_bramble") is [_, ..], "the debris is there");
        game.Build("deco_flower_daisy", 23, 20);
    }

    [Theory]
    [InlineData(0), InlineData(0.1), InlineData(0.25)]
    public void Double_clicks_ask_once_and_buy_once(double pause)
    {
        game.Start(player => player.Level(5).Coins(1000));
        ClickTwice(game.PixelOfSign(West));
        // Two clicks on the sign have cost nothing yet.
        Assert.Equal(1000, Coins);
        var yes = game.Popup<StandardNotification>().ButtonGroup!.Object.FindBelow<Button>()!;
        ClickTwice(yes.ToPixels(new(yes.Width / 2, yes.Height / 2)));

        // A second purchase would show as 450 coins or as another stump.
        Assert.Equal((725, 1), (Coins, game.Things("debris_stump").Count));
        Assert.False(game.Shows("Yes"));

        void ClickTwice(Vector2 pixel)
        {
            // Both clicks go to the same pixel, whatever is there by the second one, as with a
            // real double click.
            game.Player.Click(pixel);
            game.Run(pause);
            game.Player.Click(pixel);
            game.Run(2);
        }
    }

    [Fact]
    public void Land_that_the_server_refuses_is_for_sale_again_and_has_cost_nothing()
    {
        // The game believes he has just the 275 needed, while the server is set to 274 behind its
        // back. So the game lets him buy and the server refuses.
        game.Start(player => player.Level(5).Coins(275));
        var signs = Signs.Count;
        game.OnServer(player => player.Get<Wallet>()[Currency.Default] = 274);
        game.Expect("not enough");
        game.ClickSign(West);
        game.Answer("Yes");
        game.Until(() => game.Shows("OK"), "the player is told");
        // The answer restarts the game, which then loads the server's state: 274 coins, the sign
        // back and the land still to be had.
        game.ClickRestart("OK");

        Assert.Equal((274, signs, false, true), (Coins, Signs.Count, Land.IsPositionUnlocked(23, 20), Land.ExtensionAvailable(West)));
    }

    [Fact]
    public void Signs_say_nothing_while_buying_is_switched_off()
    {
        game.Start(player => player.Level(5).Coins(1000));
        Land.Enabled = false;
        game.ClickSign(West);
        game.Run(1);
        Assert.Null(PopupManager.Instance!.GetActiveNotification());

        // The same click works again once buying is on, which shows that the first one was ignored
        // and did not simply miss the sign.
        Land.Enabled = true;
        game.ClickSign(West);
        game.Popup<StandardNotification>();
    }

    [Theory]
    [InlineData("park_main", West, 3, 1000, true, "You can buy this land from level 4 on.")]
    [InlineData("park_main", West, 5, 274, true, "Not enough coins")]
    [InlineData("park_main", West, 5, 1000, false, "Not for sale yet")]
    [InlineData("park_zaz_rehab", "extension_rehab_05", 29, 50_000, true, "Out of reach")]
    public void The_player_is_told_why_he_cannot_have_it_and_the_server_would_not_sell_it(
        string park, string land, int level, int coins, bool offered, string reason)
    {
        LandPurchases server = null!;
        // Either the whole list of land on offer is emptied or nothing is, depending on the row.
        // The server's feature is kept for the direct call at the end.
        game.Start(player => server = player.Level(level).Coins(coins).In(park)
            .With(him => him.Park.State.AvailableExtensions.RemoveAll(_ => !offered)).Feature<LandPurchases>());
        if (park != "park_main") Go(park);
        game.ClickSign(land);
        game.Until(() => game.Shows(reason), "he is told");

        var price = new BalancePrice(Land.GetExtension(new(land))!.Price!.Amount);
        // The server is asked past the window, with the price the game itself knows, so that the
        // refusal does not come from a wrong price.
        game.OnServer(player => Assert.Throws<Refusal>(() => server.BuyExtension(player, land, price)));
    }

    [Theory]
    [InlineData("park_zaz_ocean", "extension_ocean_01"), InlineData("park_zaz_rehab", "extension_rehab_01")]
    [InlineData("park_terra", "extension_terra_01")]
    public void Other_parks_grow_too(string park, string land)
    {
        game.Start(player => player.Level(40).Coins(100_000).Park(park));
        Go(park);
        var area = Land.GetExtension(new(land))!.Area;
        game.LookAt(area.X + 6, area.Y + 8);
        Picture($"land-{park}");
        game.ClickSign(land);
        game.Answer("Yes");
        game.Run(4);
        game.Picture($"land-{park}-bought");
        Assert.True(Land.IsPositionUnlocked(area.X, area.Y));
        // Each piece of land that he does not own has one sign, also after the purchase.
        Assert.Equal(Land.GetExtensions().Count - Land.GetUserExtensions().Count(), Signs.Count);
    }

    [Fact]
    public void A_sale_is_seen_on_the_signs_and_paid_on_both_sides()
    {
        // The number is the percentage still to be paid: 60% of 275 are 165. The first discount is
        // bound to "terra" and must not touch land in the main park.
        Discount[] sale = [new(DiscountKind.ParkExtension, 10, "terra"), new(DiscountKind.ParkExtension, 60)];
        game.Start(player => player.Level(5).Coins(1000));
        game.BeginEvent(sale);
        game.LookAt(18, 28);
        Picture("land-sale");
        // Assert.Single asks for exactly one discount part on each sign, neither none nor two.
        Assert.All(Signs, sign => Assert.Single(sign.Object.FindAllBelow<Model>(), part => part.Skin == "land_discount"));
        game.ClickSign(West);
        game.Answer("Yes");
        Assert.Equal(1000 - 165, Coins);
    }

    [Fact]
    public void Land_may_count_as_water_without_being_seen_so_and_may_reach_beyond_the_grid()
    {
        // The first piece covers columns 24 to 31 and rows 12 to 19, so the cell 26, 14 checked
        // below lies in it. The rows must be added before the start.
        game.AddRows("extensions",
            "extension_bog\tpark_main\t1\t10\t24\t12\t8\t8\t0\t\t\t\t\tterrain_water\t1",
            "extension_far\tpark_main\t1\t\t120\t508\t8\t8\t1\t\t\t\t\t\t");
        Sites sites = null!;
        game.Start(player => sites = player.Feature<Sites>());
        game.ClickSign("extension_bog");
        game.Answer("Yes");
        // Checked right after the purchase and again after a restart, since the terrain then has
        // to come from what was saved.
        Check();
        game.Restart();
        Check();

        void Check()
        {
            game.Agree();
            Assert.True(game.Service<ITerrainManager>().GetTerrainAt(26, 14) is { IsWater: true, TerrainDefinition.Invisible: true });
            Assert.Equal((1, 0, true), (Land.Map[26, 14], Land.ExcludeMap[26, 14], Land.IsPositionUnlocked(120, 600)));
            var bramble = new DebrisPile { DebrisId = "debris_bramble", CellX = 26, CellY = 14 };
            // Sent first, so that the server knows of the purchase when it is asked about the
            // cell.
            game.SendBatch();
            Assert.False(game.OnServer(player => sites.IsUntouched(player.Park, bramble)));
        }
    }

    private void Go(string park)
    {
        game.Go(park);
        game.Run(1);
    }

    private void Picture(string name)
    {
        // The models of the signs load on their own time, so a picture taken at once could lack
        // them. At least one sign must be left, as the first one is waited for.
        game.Until(() => ModelRenderer.BoundsOf(Signs[0].Object) is not null, "the signs stand", 1000);
        game.Run(0.5);
        game.Picture(name);
    }
}
