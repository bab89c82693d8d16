/*
 * Follows the player's coins through a payment: agreed to, too dear, or refused by the server.
 * BuyDaisies is a real payment request with the server's buyItem command, so the tests go through
 * the payment manager and the server alike. The manager takes the coins at once and the server's
 * answer comes later, which is why some balances are compared immediately and others waited for.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Tests.Play;

public sealed class PaymentTests : PlayTest
{
    private const long PriceOfDaisies = 4;

    private long Coins => game.Service<IBalanceProvider>().GetBalance(Currency.Default);

    private IPaymentManager Payments => game.Service<IPaymentManager>();

    [Fact]
    public void What_the_player_agrees_to_is_paid_once()
    {
        game.Start();
        var coins = Coins;
        var request = new BuyDaisies(2);
        // The request is executed in the callback of the yes, so the balance has to be untouched
        // while the question stands.
        request.ShowConfirmationPopup("Daisies", "Do you want them?", _ => Payments.ExecuteRequest(request), "icon_shop");
        game.Until(() => game.Shows("Do you want them?"), "the player is asked");
        Assert.Equal(coins, Coins);
        game.Click("Yes");
        // Two daisies at 4 coins each: 8 are gone, and after the restart still 8, not 16.
        Assert.Equal(coins - 2 * PriceOfDaisies, Coins);
        game.Restart();
        Assert.Equal(coins - 2 * PriceOfDaisies, Coins);
    }

    [Fact]
    public void Balances_are_the_same_after_a_restart()
    {
        game.Start();
        new GrantFreePremiumCommand(7).Execute();
        // ToList reads the balances now. Left lazy, the query would run after the restart and
        // compare the new balances with themselves.
        var before = Enum.GetValues<Currency>().Select(game.Service<IBalanceProvider>().GetBalance).ToList();
        game.Restart();
        Assert.Equal(before, Enum.GetValues<Currency>().Select(game.Service<IBalanceProvider>().GetBalance));
    }

    [Fact]
    public void What_the_player_cannot_pay_does_not_happen()
    {
        game.Start();
        var coins = Coins;
        // 1000 daisies would cost 4000 coins, more than he starts with, so the manager says false.
        Assert.False(Payments.ExecuteRequest(new BuyDaisies(1000)));
        game.Until(() => game.Shows("Not enough coins"), "the player is told");
        // Time for anything sent by mistake to reach the server, whose stored wallet is compared
        // as well.
        game.Run(20);
        Assert.Equal((coins, coins), (Coins, (long)game.Stored("Wallet")!["balance"]!["default"]!));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_the_server_refuses_costs_nothing(bool canBeTakenBack)
    {
        game.Start();
        var coins = Coins;
        // Nobody needs that many.
        Assert.True(Payments.ExecuteRequest(new BuyDaisies(50) { CanBeTakenBack = canBeTakenBack }));
        // The 200 coins are gone before the server has answered.
        Assert.Equal(coins - 50 * PriceOfDaisies, Coins);
        game.Until(() => game.Shows("OK"), "the player is told");
        game.Picture("payment-refused");
        game.Click("OK");
        // Whatever RevertExecution says, the coins have to come back.
        game.Until(() => Coins == coins, "the coins are back");
    }

    private sealed class BuyDaisies(int count) : BasePaymentRequest(new VOPrice(PriceOfDaisies, Currency.Default), count)
    {
        public override string CommandName => "buyItem";

        public bool CanBeTakenBack { get; init; }

        /// <summary>
        /// Tells the payment code whether the request could undo itself; the theory tries both.
        /// </summary>
        protected override bool RevertExecution() => CanBeTakenBack;

        protected override void AddTransferData(Dictionary<string, object?> data)
        {
            base.AddTransferData(data);
            data.Add("id", "product_deco_flower_daisy");
            data.Add("amount", Amount);
            data.Add("shop_type", "product");
            // A new id is made whenever the data is gathered.
            data.Add("user_product_id", MongoId.CreateNew());
        }
    }
}
