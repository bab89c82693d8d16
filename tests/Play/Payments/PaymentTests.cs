/*
 * Plays payments in a running game: the question to the player, a choice of prices, shortages,
 * refusals by the server and what is left after a restart. A payment test starts the game, notes
 * the balance, passes a request to the payment manager and compares the balance afterwards. Three
 * small request classes at the end serve as goods. Barter and Sale add no command for the server,
 * so tests that pay with them give the price back; BuyDaisies sends a command that the server can
 * accept or refuse.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Tests.Play.Payments;

public sealed class PaymentTests : PlayTest
{
    /// <summary>
    /// Has to agree with what the server takes for one daisy, because the balance is compared again
    /// after a restart: two daisies cost 2 * 4 = 8 coins.
    /// </summary>
    private const long PriceOfDaisies = 4;
    private const string Daisy = "product_deco_flower_daisy";

    /// <summary>
    /// Looked up at each use, so a test that restarts the game does not hold on to an earlier
    /// manager.
    /// </summary>
    private IPaymentManager Payments => game.Service<IPaymentManager>();

    [Fact]
    public void What_the_player_agrees_to_is_paid_once()
    {
        game.Start();
        var coins = game.Coins;
        var request = new BuyDaisies(2);
        // The request is executed only in the callback of the popup. The first assertion below
        // shows that asking alone costs nothing, the second that "Yes" takes the coins at once.
        request.ShowConfirmationPopup("Daisies", "Do you want them?", _ => Payments.ExecuteRequest(request), "icon_shop");
        game.Until(() => game.Shows("Do you want them?"), "the player is asked");
        Assert.Equal(coins, game.Coins);
        game.Click("Yes");
        Assert.Equal(coins - 2 * PriceOfDaisies, game.Coins);
        // A payment that was lost or made twice would show in the balance after the restart.
        game.Restart();
        Assert.Equal(coins - 2 * PriceOfDaisies, game.Coins);
    }

    /// <summary>
    /// The player is asked at a price of 5. At 9 he is told and pays nothing; at 2 he pays the
    /// lower price without a word; if the sale has closed he is told so and pays nothing, although
    /// the price is still 5.
    /// </summary>
    [Theory]
    [InlineData(9, true, "A new price", 0)]
    [InlineData(2, true, null, 2)]
    [InlineData(5, false, "Just too late", 0)]
    public void What_has_changed_while_the_player_was_asked_never_costs_him_more(int later, bool possible, string? told, int paid)
    {
        game.Start();
        var (coins, price) = (game.Coins, 5);
        // The lambda captures the variable and not its value, so the request sees the price that
        // is set while the popup is open.
        var request = new Sale(() => price);
        request.ShowConfirmationPopup("Sale", "Do you want it?", _ => Payments.ExecuteRequest(request), "icon_shop");
        game.Until(() => game.Shows("Do you want it?"), "the player is asked");
        (price, request.Open) = (later, possible);
        game.Answer("Yes");
        if (told is not null)
        {
            game.Until(() => game.Shows(told), "the player is told");
            game.Answer("OK");
        }
        Assert.Equal(coins - paid, game.Coins);
        // The server has not heard of the sale, so the same amount goes back to the balance. Where
        // nothing was paid this is 0.
        game.Service<IBalanceProvider>().UpdateBalance(new(paid));
    }

    [Fact]
    public void Balances_are_the_same_after_a_restart()
    {
        game.Start();
        new GrantFreePremiumCommand(7).Execute();
        // ToList reads the balances now. Without it the query would run only in the assertion,
        // when the restart is over, and would compare nothing from before.
        var before = Enum.GetValues<Currency>().Select(game.Service<IBalanceProvider>().GetBalance).ToList();
        game.Restart();
        Assert.Equal(before, Enum.GetValues<Currency>().Select(game.Service<IBalanceProvider>().GetBalance));
    }

    [Fact]
    public void What_the_player_cannot_pay_does_not_happen()
    {
        game.Start();
        var coins = game.Coins;
        // 1000 daisies cost 4000 coins, which is more than a new player has.
        Assert.False(Payments.ExecuteRequest(new BuyDaisies(1000)));
        game.Until(() => game.Shows("Not enough coins"), "the player is told");
        // Gives a command sent by mistake time to take effect before the balance in the game and
        // the wallet stored by the server are both compared with the start.
        game.Run(20);
        Assert.Equal((coins, coins), (game.Coins, (long)game.Stored("Wallet")!["balance"]!["default"]!));
    }

    /// <summary>
    /// Both answers of RevertExecution have to end with the old balance, so the coins must come
    /// back even when the request says that it cannot be reverted.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_the_server_refuses_costs_nothing(bool canBeTakenBack)
    {
        game.Expect("\"buyItem\" was refused");
        game.Start();
        var coins = game.Coins;
        // Nobody needs that many.
        Assert.True(Payments.ExecuteRequest(new BuyDaisies(50) { CanBeTakenBack = canBeTakenBack }));
        // The 50 * 4 = 200 coins are gone before the server has answered; the refusal arrives
        // later and brings them back.
        Assert.Equal(coins - 50 * PriceOfDaisies, game.Coins);
        game.Until(() => game.Shows("OK"), "the player is told");
        game.Picture("payment-refused");
        game.Click("OK");
        game.Until(() => game.Coins == coins, "the coins are back");
    }

    [Fact]
    public void The_player_pays_with_what_he_chooses()
    {
        game.Start();
        var warehouse = game.Service<IProductManager>().GetWarehouse();
        warehouse.AddProduct(Daisy, 7, increaseXpCount: true);
        var (coins, daisies) = (game.Coins, warehouse.GetProductCount(Daisy));
        // Both prices are multiplied by the count of 2: the player chooses between 22 coins and 6
        // daisies, and these numbers are what the test looks for and clicks.
        var request = new Barter([new VOPrice(11, Currency.Default), new VOProductPrice(Daisy, 3)], 2);
        request.ShowSelectFromMultiplePopup("A fair swap", "How do you want to pay?", () => Payments.ExecuteRequest(request), "icon_shop");
        game.Until(() => game.Shows("22"), "the player is asked");
        game.Run(0.5);
        game.Picture("payment-choice");
        game.Click("6");
        // PaidPrice holds the chosen price with the count already in it, so its amount is 6 and
        // not 3.
        Assert.Equal((coins, daisies - 6, 6), (game.Coins, warehouse.GetProductCount(Daisy), request.PaidPrice!.Amount));
        // Asks for as many daisies as there were before 6 of them were paid, so this must fall
        // short.
        Assert.False(Payments.ExecuteRequest(new Barter([new VOProductPrice(Daisy, daisies)])));
        game.Until(() => game.Shows("Something is missing"), "the player is told");
        // Refunding the paid price returns all 6 daisies; the 7 added at the start are then
        // removed, so the warehouse ends as it began.
        game.Service<IBalanceProvider>().RefundPrice(request.PaidPrice);
        Assert.Equal(daisies, warehouse.GetProductCount(Daisy));
        warehouse.RemoveProduct(Daisy, 7, used: true);
    }

    /// <summary>
    /// With hurried set, a lack of premium currency opens the shop directly, hence no button. For
    /// fuel the same flag makes no difference: the player is still told first.
    /// </summary>
    [Theory]
    [InlineData(Currency.Default, CurrencyShop.Bank, false, "To the bank")]
    [InlineData(Currency.Fuel, CurrencyShop.Energy, true, "Get fuel")]
    [InlineData(Currency.Premium, CurrencyShop.Premium, false, "Get diamonds")]
    [InlineData(Currency.Premium, CurrencyShop.Premium, true, null)]
    public void A_shortage_leads_to_the_shop_that_helps(Currency currency, CurrencyShop shop, bool hurried, string? button)
    {
        game.Start();
        var opened = new List<CurrencyShop>();
        // A handler for every shop makes a wrong shop, or one opened twice, show up in the list.
        foreach (var each in Enum.GetValues<CurrencyShop>()) Payments.Shops.Register(each, () => opened.Add(each));
        Assert.False(Payments.ExecuteRequest(new Barter([new VOPrice(1_000_000, currency)], hurried: hurried)));
        if (button is not null)
        {
            game.Until(() => game.Shows(button), "the player is told");
            game.Click(button);
        }
        Assert.Equal([shop], opened);
    }

    [Fact]
    public void A_park_that_is_bought_shows_its_price_and_stays_open()
    {
        const string second = "park_zaz_second";
        game.Start(player => player.Level(60).Coins(9_000_000).Diamonds(9000).With<OwnParks>(own => own.Available.Add(second)));
        var park = game.Service<IAllParksManager>().ParkTemplates.Single(park => park.Id == second);
        game.Click(32, 32);
        Assert.True(Payments.ExecuteRequest(new BuyParkRequest(park)));
        game.Run(0.5);
        game.Picture("payment-park");
        // The price appears with a minus and grouped digits, so 1500 would be looked for as
        // "-1,500".
        Assert.True(game.Shows(FormattableString.Invariant($"-{park.Price!.Amount:N0}")));
        game.Restart();
        Assert.Contains(second, game.Service<IAllParksManager>().UnlockedParks);
    }

    [Fact]
    public void Friend_points_on_their_way_do_not_hinder_a_restart()
    {
        game.Start();
        var balances = game.Service<IBalanceProvider>();
        balances.Credit(new() { [Currency.Friend_point] = 3 });
        var (bus, logins) = (game.Service<IMessageBus>(), 0);
        // Subscribed after the start, so the first login is not counted and a count of 1 means the
        // login after the forced restart.
        bus.Subscribe<UserDataReceivedMessage>(_ => logins++);
        bus.Publish(new TerminateGameMessage(this, TerminateError.ForceRestart, false));
        game.Until(() => logins == 1, "the player is logged in again");
    }

    /// <summary>Is paid, and the server is never told.</summary>
    private sealed class Barter : BasePaymentRequest
    {
        public Barter(IBasePrice[] prices, int count = 1, bool hurried = false) : base(prices, count) =>
            OpenPremiumShopOnShortage = hurried;

        public override string CommandName => "barter";

        protected override void AddCommandToBatch() { }
    }

    /// <summary>
    /// Takes the price as a function, so that it can change between the question and the payment,
    /// just as Open can.
    /// </summary>
    private sealed class Sale(Func<int> price) : BasePaymentRequest(() => new VOPrice(price(), Currency.Default))
    {
        public bool Open { get; set; } = true;

        public override string CommandName => "sale";

        protected override bool IsStillPossible => Open;

        protected override void AddCommandToBatch() { }
    }

    private sealed class BuyDaisies(int count) : BasePaymentRequest(new VOPrice(PriceOfDaisies, Currency.Default), count)
    {
        public override string CommandName => "buyItem";

        public bool CanBeTakenBack { get; init; }

        protected override bool RevertExecution() => CanBeTakenBack;

        protected override void AddTransferData(Dictionary<string, object?> data)
        {
            // Add throws on a key that is already there, so the keys below must differ from those
            // of the base class.
            base.AddTransferData(data);
            data.Add("id", Daisy);
            data.Add("amount", Amount);
            data.Add("shop_type", "product");
            data.Add("user_product_id", MongoId.CreateNew());
        }
    }
}
