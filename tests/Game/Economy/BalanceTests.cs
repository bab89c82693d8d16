/*
 * Checks how the player's balances are filled, changed, announced and compared with prices. Each
 * test starts from the balances that a user data message puts into the payment manager: 100
 * default, 10 premium and 1 shell. Changes are then seen through GetBalance or the messages on the
 * bus.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Tests.Game.Economy;

public sealed class BalanceTests
{
    private readonly MessageBus bus = new();
    private readonly PaymentManager payments;

    public BalanceTests()
    {
        // The second argument is null, so the tests may only take paths that do without it.
        payments = new(bus, null!, new Statistics(bus), new ProductManager(bus));
        bus.Publish(new UserDataReceivedMessage(this, new() { Balance = { ["default"] = 100, ["premium"] = 10, ["shells"] = 1 } }));
    }

    [Fact]
    public void A_gain_that_is_on_its_way_is_booked_once()
    {
        var credit = payments.Credit(new(5));
        Assert.Equal(100, payments.GetBalance(Currency.Default));
        // The switch of parks and Apply both come after the credit, yet the 5 may be added only
        // once: 105, not 110.
        bus.Publish(new ParkSwitchStartedMessage(this));
        credit.Apply();
        Assert.Equal(105, payments.GetBalance(Currency.Default));
    }

    [Fact]
    public void Every_change_is_told_once()
    {
        var (all, single) = (0, new List<string>());
        bus.Subscribe<BalanceChanged>(_ => all++);
        bus.Subscribe<CurrencyChangedMessage>(message => single.Add($"{message.Currency} {message.From} {message.To}"));
        // An empty change is still told as BalanceChanged, but no currency has moved, so there is
        // no message for a single one.
        payments.UpdateBalance(new());
        payments.UpdateBalance(new(7, -3));
        Assert.Equal(2, all);
        Assert.Equal(["Default 100 107", "Premium 10 7"], single);
    }

    [Theory]
    [InlineData(40, 60, PaymentFailure.None, 1)]
    [InlineData(40, 61, PaymentFailure.Balance, 0)]
    [InlineData(10, 10, PaymentFailure.None, 5)]
    public void Parts_of_a_price_in_the_same_currency_count_together(long first, long second, PaymentFailure failure, long most)
    {
        // Both default parts are added up: 40 and 61 make 101 and fail against 100, though each
        // alone would pass. With 10 and 10 the price can be paid five times, fewer than the ten
        // the premium part allows.
        var price = new VOCompositePrice(
            [new VOPrice(first, Currency.Default), new VOPrice(1, Currency.Premium), new VOPrice(second, Currency.Default)]);
        Assert.Equal((failure, most), (payments.HasSufficientBalance(price), payments.GetMaxPossibleBuyAmount(price)));
    }

    /// <summary>
    /// A gain stops at the cap, so 90 and 30 give 100, but 120 stays 120 when it is already above.
    /// Losses ignore the cap, and a cap of 0 is none.
    /// </summary>
    [Theory]
    [InlineData(90, 30, 100, 100)]
    [InlineData(120, 30, 100, 120)]
    [InlineData(120, -30, 100, 90)]
    [InlineData(90, 30, 0, 120)]
    public void A_cap_stops_gains_and_takes_nothing(long balance, long change, long cap, long result) =>
        Assert.Equal(result, Balances.Change(balance, change, cap));
}
