/*
 * Buys fuel for diamonds, once through the windows as a player does and once by a request that the
 * server won't accept. RunShort brings up the packages by reporting a shortage. Owned gives fuel
 * and diamonds together, so each check covers both sides of a trade: neither may change without
 * the other.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Fuel;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Tests.Play.Fuel;

public sealed class FuelTests : PlayTest
{
    private IBalanceProvider Balances => game.Service<IBalanceProvider>();

    private (long Fuel, long Diamonds) Owned => (Balances.GetBalance(Currency.Fuel), Balances.GetBalance(Currency.Premium));

    [Fact]
    public void A_shortage_leads_to_three_packages_of_which_the_player_gets_what_he_confirms_and_can_pay()
    {
        game.Start(player => player.Diamonds(30).Balance(Currency.Fuel, 3));
        RunShort();
        game.Picture("fuel-packages");
        game.Click("18");
        game.Answer("Yes");
        // 250 fuel for 18 diamonds: 3 + 250 = 253, and 30 - 18 = 12.
        Assert.Equal((253, 12), Owned);

        RunShort();
        game.Click("55");
        game.Until(() => game.Shows("Not enough diamonds"), "he is told what he lacks");

        game.Restart();
        // The sums must be the same after a restart, so the purchase was kept and the one he
        // couldn't pay left no trace.
        Assert.Equal((253, 12), Owned);
    }

    [Theory]
    [InlineData("fuel_pkg_03", 5), InlineData("accelerate_clean_debris", 1)]
    public void A_package_that_the_server_does_not_sell_at_that_price_is_taken_back(string id, int price)
    {
        game.Start(player => player.Diamonds(100).Balance(Currency.Fuel, 3));
        game.Service<IPaymentManager>().ExecuteRequest(new BuyFuelPackageRequest(new(id, 1000, new VOPrice(price, Currency.Premium))));
        // The game books the purchase at once, before the server has seen it: 3 + 1000 = 1003
        // fuel, and at a price of 5, 95 diamonds.
        Assert.Equal((1003, 100 - price), Owned);
        // Announced before the batch is sent, since sending is what brings the refusal about.
        game.Expect("was refused");
        game.SendBatch();
        Assert.Equal((3, 100), Owned);
    }

    private void RunShort()
    {
        var alert = Balances.ShowInsufficientAlert(new VOPrice(500, Currency.Fuel), 1, Fennic.Rules.Economy.Balances.LackOf(Currency.Fuel));
        game.Service<IMessageBus>().Publish(alert);
        game.Answer("Get fuel");
        game.Popup<BuyFuelNotification>();
    }
}
