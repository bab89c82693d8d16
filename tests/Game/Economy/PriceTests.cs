/*
 * Checks how prices are discounted, multiplied and turned into JSON and back, mostly at the edges
 * where rounding or overflow would show.
 */
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Tests.Game.Economy;

public sealed class PriceTests
{
    /// <summary>
    /// The percentage is the share that remains. Half of 5 gives 2 coins but 3 products, and 1
    /// percent of 50 gives 1 instead of 0, while 0 stays 0. The last row needs more than 32 bits on
    /// the way.
    /// </summary>
    [Theory]
    [InlineData(50, 1, 1, 1)]
    [InlineData(0, 50, 0, 0)]
    [InlineData(5, 50, 2, 3)]
    [InlineData(4_000_000_000, 80, 3_200_000_000, 3_200_000_000)]
    public void A_discount_never_leaves_nothing(long amount, int percent, long coins, long products) => Assert.Equal(
        (coins, products),
        (new VOPrice(amount, Currency.Default).Clone(percent).Amount, new VOProductPrice("key", amount).Clone(percent).Amount));

    /// <summary>
    /// The product is far beyond the range, so it has to stop at the largest uint.
    /// </summary>
    [Fact]
    public void The_price_of_very_many_pieces_does_not_wrap() =>
        Assert.Equal(uint.MaxValue, new PriceAmount(new VOPrice(uint.MaxValue, Currency.Default), uint.MaxValue).Amount);

    [Fact]
    public void Prices_are_written_as_they_are_read()
    {
        var converter = new ClientJsonConverter();
        const string text = """
            {"type":"composite","prices":[{"type":"balance","price":5,"currency":"premium","min_level":3},{"type":"product","product_id":"key","amount":2,"min_level":0}],"min_level":0}
            """;
        var price = converter.DeserializeObject<IBasePrice>(text)!;
        // Compares the raw text, so the order of the fields and the written defaults count too.
        Assert.Equal(text, converter.SerializeObject(price));
        // Only the amounts are tripled, 5 to 15 and 2 to 6; min_level stays 3.
        Assert.Equal(
            text.Replace("ce\":5", "ce\":15").Replace("nt\":2", "nt\":6"), converter.SerializeObject(new PriceAmount(price, 3).Total));
        Assert.True(price.UserConfirmationRequired);
        // A bare array is read as a composite price as well, and equal entries are not joined.
        var list = converter.DeserializeObject<IBasePrice>("""[{"type":"balance"},{"type":"balance"}]""");
        Assert.Equal(2, ((VOCompositePrice)list!).Prices.Count);
    }
}
