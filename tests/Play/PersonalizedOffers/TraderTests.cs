/*
 * Plays the trader who stands in the park with an offer made for the player: buying from him, his
 * notices about other parks, sales, the way home from a friend and a refused purchase. In the
 * first test the offer arises without preparation; the others write one with a single item into
 * the player's data through WithOffer before the game starts. A purchase runs from the pin above
 * the trader to his window, then to the price of an item and the confirmation, except where a
 * request is executed directly.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Economy.PersonalizedOffers;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Server.Features.Warehouse;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Shop;
using Newtonsoft.Json.Linq;
using TradersOffer = Halvorn.Fennic.Server.Features.PersonalizedOffers.PersonalizedOffers.Offer;

namespace Halvorn.Tests.Play.PersonalizedOffers;

public sealed class TraderTests : PlayTest
{
    private const string Python = "product_animal_python_green";

    private IPersonalizedOfferManager Trader => game.Service<IPersonalizedOfferManager>();

    [Fact]
    public void A_trader_comes_with_things_for_the_player_and_goes_again()
    {
        game.Start(player => player.Level(14).With<StorySeen>(seen => seen.TutorialFinished = true).Coins(90_000).Diamonds(900).Watered()
            .Features("contextmenus"));
        game.Answer("OK");
        game.Answer("Redeem");
        game.Answer("OK");
        var trader = game.Thing("npc_trader");
        game.Picture("trader");
        // A click on the trader himself opens his window too. It must not leave a context menu
        // open behind it, which is checked before the pin is tried.
        game.Click(trader);
        game.Run(1);
        game.CloseWindow();
        Assert.False(ParkInputComponent.Instance.ContextMenuOpen);
        game.ClickPin(trader);
        game.Run(1);
        game.Picture("trader-window");
        // Kept from before the purchase, because Bought is read from this same item afterwards.
        // The view whose price is clicked has to belong to it.
        var item = Trader.Offer!.Items[0];
        game.Click(game.Host.World.Find<PersonalizedOfferItemView>()!.Price.Object.Find<Engine.Canvas.Element>()!);
        game.Answer("Yes");
        game.Run(0.5);
        Assert.Equal((true, 1), (item.Bought, game.Service<IProductManager>().GetWarehouse().GetProductCount(item.ProductId)));

        // The time passes while the game is closed. Three days have to outlast the offer, so that
        // none is left at the next start.
        game.Quit();
        game.Pass(TimeSpan.FromDays(3));
        game.Start();
        Assert.Null(Trader.Offer);
    }

    [Fact]
    public void He_says_if_something_from_an_earlier_version_is_at_home_in_a_park_that_the_player_lacks()
    {
        game.Start(WithPython);
        game.ClosePopups();
        var coins = game.Coins;
        game.ClickPin(game.Thing("npc_trader"));
        game.Run(1);
        game.Click(game.Host.World.Find<PersonalizedOfferItemView>()!.Price.Object.Find<Engine.Canvas.Element>()!);
        game.Until(() => game.Shows("Already now?"), "he is told");
        game.Picture("trader-question");
        // The first "Yes" answers the question whether to buy already now, the second confirms the
        // price.
        game.Answer("Yes");
        game.Answer("Yes");
        Assert.Equal((coins - 14_000, 1), (game.Coins, game.Held("animal_python_green")));
    }

    [Fact]
    public void He_says_where_something_waits_that_is_at_home_in_another_park()
    {
        // With this park the python has a home, so no extra question comes and a single "Yes" buys
        // it. The notice that it waits elsewhere follows the purchase.
        game.Start(player => WithPython(player.Park("park_terra")));
        game.ClosePopups();
        game.ClickPin(game.Thing("npc_trader"));
        game.Run(1);
        game.PictureOfProducts("trader-another-park");
        Assert.True(game.Host.World.Find<PersonalizedOfferItemView>()!.ParkImage.Object.Active);
        game.Click(game.Host.World.Find<PersonalizedOfferItemView>()!.Price.Object.Find<Engine.Canvas.Element>()!);
        game.Answer("Yes");
        game.Until(() => game.Shows("In another park"), "he is told");
        game.Picture("trader-waits");
        game.Answer("OK");
    }

    [Fact]
    public void In_a_sale_he_stays_cheaper_than_the_shop()
    {
        game.Events = true;
        game.StartServer();
        // The server runs and its clock is moved to the event before the player is prepared, since
        // the offer takes its dates from that clock.
        game.PassUntil("19_03_me_flowers");
        game.Start(player => WithOffer(player, "product_deco_flower_tulip", 100));
        // The window of the sale comes up by itself and is closed before the trader's pin is
        // clicked.
        game.SeeWindow("DiscountEventWindow");
        game.CloseWindow();
        game.ClosePopups();
        var coins = game.Coins;
        game.ClickPin(game.Thing("npc_trader"));
        game.Run(1);
        game.PictureOfProducts("trader-sale");
        game.Click(game.Host.World.Find<PersonalizedOfferItemView>()!.Price.Object.Find<Engine.Canvas.Element>()!);
        game.Answer("Yes");
        game.Run(0.5);
        // The offer names 100, but during the sale only 60 is paid.
        Assert.Equal(coins - 60, game.Coins);
    }

    [Fact]
    public void He_is_there_when_the_player_comes_home_from_a_friend()
    {
        game.Start(WithPython);
        game.ClosePopups();
        game.Service<IMessageBus>().Publish(new SwitchToOtherUserParkMessage(this, game.Neighbours[0], InstanceType.Friend));
        // The friend's park has to be reached before the way home is asked for.
        game.Arrive();
        game.Service<IMessageBus>().Publish(new SwitchToOwnParkMessage(this));
        game.Arrive();
        // Fails if the trader is missing and also if the return has put a second one beside him.
        Assert.Single(game.Things("npc_trader"));
    }

    [Fact]
    public void If_the_server_refuses_a_purchase_that_stands_in_the_park_already_no_other_animal_pays_for_it()
    {
        // The player already owns a python of the same product at level 4. That is the animal
        // which must not be taken when the purchase is undone.
        game.Start(player => WithPython(player.With<Stock>(stock =>
            stock.Add(Python, 1, game.Now, info: new AnimalUserProductInfo { Level = 4 }))));
        var (offer, warehouse) = (Trader.Offer!, game.Service<IProductManager>().GetWarehouse());
        // Executed without the window, so that the test itself can hand over the server's answer.
        var request = new BuyPersonalizedOfferRequest(offer, offer.Items[0]);
        request.Execute();
        var bought = warehouse.GetProduct(Python)!;
        // Lowers the count as if the bought python had been placed in the park: its entry falls to
        // 0, while the older python keeps the total at 1.
        bought.Count--;
        // This result is the refusal. Afterwards the counts must still be 0 and 1; a total of 0
        // would mean that the older animal had been taken instead.
        request.ActionDone(new() { Data = JObject.Parse("""{"result": 1}""") });
        Assert.Equal((0, 1), (bought.Count, warehouse.GetProductCount(Python)));
        bought.Count++;
    }

    private static void WithPython(PreparedPlayer player) => WithOffer(player, Python, 14_000);

    /// <summary>
    /// Writes the offer into the data that the server keeps for the player. It starts at the
    /// player's own present time and lasts two days, so it is also valid when a test has moved the
    /// clock.
    /// </summary>
    private static void WithOffer(PreparedPlayer player, string product, long price) =>
        player.Level(26).With<StorySeen>(seen => seen.TutorialFinished = true).Coins(90_000).Watered().With(him =>
        {
            var offer = him.Get<TradersOffer>();
            (offer.Id, offer.NpcId, offer.StartDate, offer.EndDate) = (ObjectId.New(), "npc_trader", him.Now, him.Now.AddDays(2));
            offer.Items = [new(ObjectId.New(), product, 1, new(price))];
        });
}
