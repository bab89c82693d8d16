/*
 * Buys and sells one flower and checks that the sale appears in the ranking statistics.
 */
namespace Halvorn.Tests.Server.Statistics;

public sealed class RankingTests : TestServer
{
    [Fact]
    public async Task The_ranking_compares_what_players_have_done()
    {
        var client = await Play();
        // The same object serves both commands, so the sale names the very user_product_id that
        // the purchase used.
        var daisies = new
        {
            id = "product_deco_flower_daisy", amount = 1, shop_type = "product", user_product_id = "0123456789abcdef01234567",
            price_payed = new { type = "balance", price = 4 },
        };
        await client.Do("buyItem", daisies);
        await client.Do("sellItem", daisies);
        // The key of the row is the product's id with _sold added. One sale gives the value 1, and
        // the only player in this test stands at 100 percent.
        var sold = (await client.Call("user", "getRankingStatistics", 0, 0))!.AsArray()
            .Single(row => (string)row!["statistic_key"]! == "product_deco_flower_daisy_sold")!;
        Assert.Equal((1, 100), ((int)sold["user_value"]!, (int)sold["percent"]!));
    }
}
