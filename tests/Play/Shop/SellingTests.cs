/*
 * Sells things out of the park through the menu that a click on them opens, and compares balance,
 * things placed and things held before and after. Offer does the steps up to the sale window and
 * hands it back, so that a test can read its price, confirm it or leave it. The first test
 * restarts at the end, to see that what was sold stays gone.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Features.Shop.Selling;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Server.Features.Buildings;

namespace Halvorn.Tests.Play.Shop;

public sealed class SellingTests : PlayTest
{
    private const string Bar = "building_store_drink_small", Poppy = "deco_flower_poppy", Bench = "deco_bench_wood";

    [Fact]
    public void What_is_sold_from_its_menu_brings_the_price_that_was_shown_and_the_coins_in_its_till_and_stays_gone()
    {
        const int inTill = 42;
        game.Start(player => player.Level(10).Stock(Poppy, 2).Place(Poppy, 34, 33).Place(Poppy, 36, 33).Watered()
            .Place<Building>(Bar, 28, 30, bar => (bar.UpgradeStage, bar.StoreInfo!.Money, bar.StoreInfo.MoneyCap) = (1, inTill, 870)));
        // The tile belongs to the park as it starts, so its kind is read from it instead of being
        // written down.
        var tile = Assert.Single(GroundDataProvider.At(Cell.GetCell(37, 29)));
        GameEntity[] things = [game.Thing(Bar, 28, 30), game.Thing(Poppy, 34, 33), game.Thing(Poppy, 36, 33), tile.Owner];
        string[] kinds = [Bar, Poppy, tile.TemplateName];
        var (coins, before) = (game.Balance(), Census());

        foreach (var thing in things)
        {
            var kind = thing.GetModule<ParkObjectDataProvider>()!.TemplateName;
            var popup = Offer(thing);
            game.PictureOfProducts($"sell-{kind}");
            var price = popup.TotalSellPrice.Price!.Amount;
            Assert.InRange(price, 1, long.MaxValue);
            if (kind == Bar)
            {
                Assert.StartsWith("1/", popup.CardView.UpgradeDisplay.Value.Content);
                Assert.Equal("870", popup.CardView.ShopDisplay.Value.Content);
            }
            game.Click("Sell");
            // The second half of a double click.
            popup.Sell();
            // Keeps a running total inside the comparison. From 1000 coins, a bar at 200 leads to
            // 1000 + 200 + 42 = 1242, and a poppy at 10 then to 1252; a second payment by the
            // repeated Sell would show here.
            Assert.Equal(coins += price + (kind == Bar ? inTill : 0), game.Balance());
            game.Run(1);
        }

        game.Restart();
        Assert.Equal(coins, game.Balance());
        // The numbers sold stand in the order of kinds. Poppies counted as (2, 2) have to end as
        // (0, 2): what lies in the warehouse is not touched.
        Assert.Equal(before.Zip([1, 2, 1], static (count, sold) => count with { Placed = count.Placed - sold }), Census());

        List<(int Placed, int Held)> Census() => [.. kinds.Select(kind => (game.Things(kind).Count, game.Held(kind)))];
    }

    [Fact]
    public void Nothing_is_sold_when_another_thing_leaves_the_park_or_after_the_player_has_declined()
    {
        (game.Language, game.Size) = ("DE", (800, 600));
        game.Start(player => player.Level(10).Place(Bench, 34, 30).Place(Bench, 34, 33));
        var (coins, held) = (game.Balance(), game.Held(Bench));

        Offer(game.Thing(Bench, 34, 30));
        game.PictureOfProducts("sell-german");
        // Removes the other bench behind the open sale window, which must not take this for its
        // own sale. Both benches end up in the warehouse, hence held + 2 with the coins unchanged.
        game.Thing(Bench, 34, 33).GetModule<ParkObjectDataProvider>()!.CommitEntityRemoval(false);
        game.Player.Press(Key.Escape);
        game.Run(1);
        game.Click(game.Thing(Bench, 34, 30));
        game.Click("icon_back_to_inventory");

        Assert.Equal((coins, held + 2), (game.Balance(), game.Held(Bench)));
    }

    private SellItemFromParkNotification Offer(GameEntity thing)
    {
        game.Click(thing);
        game.Click("icon_sale_item");
        return game.Popup<SellItemFromParkNotification>();
    }
}
