/*
 * Checks that a sale's price is the same in the shop, in the questions, in the placement bar and
 * in the player's balance. Each test turns events on, starts the server, moves the clock to a
 * point near or in a sale and then starts the player. The later tests begin about 20 seconds
 * before the sale starts or ends, open something that shows a price, and let the game run across
 * that moment before they pay.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Shop.Buying;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Park.WorldMap;
using Halvorn.Fennic.Progress.Events.Hud;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Shop;
using static Halvorn.Tests.Play.Animals.PreparedAnimals;

namespace Halvorn.Tests.Play.Events;

/// <summary>Flowers are cheaper for some days. What the player is shown is what he pays.</summary>
public sealed class SaleTests : PlayTest
{
    private const string Sale = "19_03_me_flowers", Flower = "deco_flower_tulip";

    [Fact]
    public void The_shop_has_an_offers_tile_while_the_sale_is_on()
    {
        game.Events = true;
        game.StartServer();
        game.PassUntil(Sale);
        game.Start(player => player.Level(12).Coins(5000));
        game.Click("Flowers: 40% off");
        game.Until(() => game.ShopWindow is { IsOpen: true }, "the row leads to the shop");
        game.PictureOfProducts("event-shop-tiles");
        game.Click("Offers");
        game.PictureOfProducts("event-shop-offers");
        var flower = game.Card(Flower).Item!;
        // The sale takes 40% off, so 60% is left: a base price of 50 would become 30. Shop and
        // test have to compute it alike, since the amounts are compared exactly.
        Assert.Equal(flower.BasePrice!.Amount * 60 / 100, flower.Price!.Amount);
        game.Click(flower.Translation);
        game.Answer("Buy");
        Assert.Equal(5000 - flower.Price.Amount, game.Balance());
    }

    [Fact]
    public void From_the_hospital_which_sells_no_flowers_a_row_leads_to_where_they_are_sold()
    {
        game.Events = true;
        game.StartServer();
        game.PassUntil(Sale);
        game.Start(static player => player.Level(21).Park(Hospital));
        game.SeeWindow("DiscountEventWindow");
        game.CloseWindow();
        game.Go(Hospital);
        game.Click(game.Host.World.Find<TimedEventButton>()!.Object.Find<EventButton>()!);
        game.Click("Flowers: 40% off");
        // The row cannot open a shop with flowers in the hospital, so it asks to travel first. The
        // offers can be clicked only after the arrival.
        game.Answer("Go there");
        game.Arrive();
        game.Click("Offers");
        Assert.NotNull(game.Card(Flower));
    }

    [Fact]
    public void A_row_about_new_parks_leads_to_the_map()
    {
        game.Events = true;
        game.StartServer();
        game.PassUntil("19_02_me_mayor_upgrades");
        game.Start(player => player.Level(20).Place("building_transport", 28, 28));
        game.Click("A new park outdoors, wherever you like: 20% off");
        game.SeeWindow(nameof(WorldMapWindow));
        game.Picture("event-map");
    }

    /// <summary>The player has opened the question shortly before the sale begins or ends, and thinks about it for some minutes.</summary>
    [Theory]
    [InlineData(0, 100, 6), InlineData(6 * 24, 60, 6), InlineData(6 * 24, 60, 1)]
    public void The_lower_price_is_paid_when_a_sale_begins_or_ends_meanwhile(int hours, int percent, int minutesInGame)
    {
        game.Events = true;
        game.StartServer();
        // Dividing by 60.0 keeps the fraction: 6 minutes are 0.1 hours, where whole numbers would
        // give 0.
        game.PassUntil(Sale, hours - minutesInGame / 60.0);
        game.Start(player => player.Level(12).Coins(5000));
        game.PassUntil(Sale, hours - 20 / 3600.0);
        game.Run(1);
        // Before the end the sale is on and its window has come up. Before the beginning there is
        // none to close.
        if (hours > 0) game.CloseWindow();
        var flower = game.Shop.GetItem($"product_{Flower}")!;
        var price = flower.BasePrice!.Amount * percent / 100;
        Assert.Equal(price, flower.Price!.Amount);
        // The request is made while the old price holds, but it is carried out only when "Yes" is
        // answered, after the price has changed.
        var request = new BuyShopProductCommand((ProductShopInfo)flower, 1, null);
        request.ShowConfirmationPopup("Flowers", "?", _ => game.Service<IPaymentManager>().ExecuteRequest(request), "flower");
        game.Popup<StandardNotification>();
        // Thirty seconds carry the game over the edge that is 20 seconds away, and the eight
        // minutes then stand for the player's thinking.
        game.Run(30);
        game.Pass(TimeSpan.FromMinutes(8));
        game.Run(1);
        Assert.NotEqual(price, flower.Price.Amount);
        game.Answer("Yes");
        game.SendBatch();
        // In each row 60% is paid: at the beginning because the price has fallen since the
        // question, at the end because the lower one was asked.
        Assert.Equal(5000 - flower.BasePrice.Amount * 60 / 100, game.Balance());
    }

    [Fact]
    public void What_is_in_the_hand_when_the_sale_ends_costs_what_the_bar_says()
    {
        const int Hours = 6 * 24;
        game.Events = true;
        game.StartServer();
        game.PassUntil(Sale, Hours - 0.1);
        game.Start(player => player.Level(12).Coins(5000));
        game.PassUntil(Sale, Hours - 20 / 3600.0);
        game.Run(1);
        game.CloseWindow();
        game.TakeOut(Flower, 30, 32, buy: true);
        game.Run(30);
        // The bar is read after the end, with the flower still in the hand, and before the click
        // that pays. "CancelButton" then puts away the next flower, so that just one is paid for.
        var shown = game.Host.World.Find<PlacementButtonProvider>()!.PriceDisplay.Price!.Amount;
        game.Click("ConfirmButton");
        game.Click("CancelButton");
        Assert.Equal(5000 - shown, game.Balance());
    }

    [Fact]
    public void The_question_how_many_follows_the_price()
    {
        game.Events = true;
        game.StartServer();
        game.PassUntil(Sale, -20 / 3600.0);
        game.Start(player => player.Level(12).Coins(5000));
        game.OpenShop("Decorations", "Flowers");
        game.Click(game.Shop.GetItem($"product_{Flower}")!.Translation);
        var popup = game.Popup<BuyItemNotification>();
        game.Run(30);
        // The popup was opened 20 seconds before the sale and is read 10 seconds into it. The sum
        // it shows then is the one that must leave the balance.
        var shown = popup.TotalBuyPrice.Price!.Amount;
        game.Answer("Buy");
        game.SendBatch();
        Assert.Equal(5000 - shown, game.Balance());
    }
}
