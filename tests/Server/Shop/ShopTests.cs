/*
 * Checks the shop from its catalogue to its purchases: everything placeable has a product and
 * texts, orders cost what they should, and limits hold. The catalogue test reads templates without
 * logging in, while the purchase tests play as a client and compare balance and warehouse before
 * and after. Order and Paid build what the client sends, including the price it claims to pay, so
 * a test can send a false one. The limit formula is tested on its own, without going through a
 * command.
 */
using System.Text.Json.Nodes;
using Halvorn.Fennic.Rules.Shop;

namespace Halvorn.Tests.Server.Shop;

public sealed class ShopTests : TestServer
{
    /// <summary>
    /// The client chooses the id of the stack that it buys into, and the warehouse keeps it, so the
    /// tests can find the stack again.
    /// </summary>
    private const string Stack = "0123456789abcdef01234567";

    protected override bool Developer => true;

    [Fact]
    public async Task Everything_that_can_be_placed_is_a_product_with_a_name()
    {
        var client = Connect();
        var products = (await client.Templates("products", "getProducts"))["templates"]!.AsArray()
            .ToDictionary(product => (string)product!["_id"]!);
        var prototypes = await client.Templates("park", "getGamePrototypes");
        var texts = await client.Texts("de");

        string[] placeable = ["Animals", "Buildings", "Enclosures", "Decorations", "enclosure_objects", "enclosure_decos", "Grounds"];
        // Each placeable thing needs a product named after it that points back to the same thing;
        // a missing product already fails at the lookup.
        foreach (var member in placeable)
        foreach (var template in prototypes[member]!.AsArray())
            Assert.Equal((string)template!["_id"]!, (string)products[$"product_{template["_id"]}"]!["construction_info"]!["object_id"]!);
        // Products that are converted into others, such as the parts of an animal, are left out
        // and need no texts of their own.
        Assert.All(products.Values.Where(product => product!["convertible_info"] is null), product =>
        {
            Assert.Contains($"product_{product!["_id"]}_name", texts);
            // One existing text among the candidates is enough.
            Assert.Contains(DescriptionKeys(product), texts.ContainsKey);
        });
        // The product's id already starts with "product_", so the prefix appears twice in the key.
        Assert.Equal("Fennek, schneeweiß", texts["product_product_animal_fennec_snow_name"]);
        Assert.Equal("product_animal_fennec", (string)products["product_animal_fennec_part"]!["convertible_info"]!["result"]!);
    }

    [Fact]
    public async Task A_purchase_costs_its_price_and_counts_against_the_limit()
    {
        var client = await Play();
        var coins = await Coins(client);

        await Buy(client, 8);
        Assert.Equal(coins - 8 * 4, await Coins(client));
        var user = await client.User();
        var daisies = user["warehouse"]!.AsArray().Single(stack => (string)stack!["_id"]!["$oid"]! == Stack)!;
        Assert.Equal((8, 8, 8), ((int)daisies["count"]!, (int)daisies["xp_count"]!, (int)daisies["buy_count"]!));

        // The ninth daisy is refused although it is paid for, because eight are the limit.
        var more = await client.Execute(client.Command("buyItem", Order(1)));
        Assert.NotEqual(0, (int)more[0]["data"]!["result"]!);
        await client.Do("sellItem", new { shop_type = "product", id = "product_deco_flower_daisy", amount = 3, user_product_id = Stack });
        // Three sold daisies bring 3 coins, one each, against the 4 that each one cost.
        Assert.Equal(coins - 8 * 4 + 3, await Coins(client));
        await Buy(client, 3);
    }

    [Fact]
    public async Task Nobody_buys_above_the_level_or_the_purse_or_at_a_price_of_his_own()
    {
        var client = await Play();
        // The whole warehouse is compared as text, so any change made by a refused order would
        // show.
        var warehouse = (await client.User())["warehouse"]!.ToJsonString();
        // Products without a price count as 0 here, so their orders can still be built.
        var prices = (await client.Templates("products", "getProducts"))["templates"]!.AsArray()
            .ToDictionary(product => (string)product!["_id"]!, product => (int?)product!["shop_info"]?["price"]?["price"] ?? 0);
        (string, int, int)[] orders =
        [
            ("animal_lion", 1, 0), ("animal_fennec", 5, 0), ("enclosure_steppe_small", 20, 0), ("deco_flower_daisy", -5, 0),
            ("deco_flower_daisy", 0, 0), ("deco_flower_daisy", 2, -1), ("deco_flower_daisy", 2, 1), ("animal_fennec_snow", 1, 0),
        ];
        foreach (var (thing, amount, haggled) in orders)
        {
            var id = $"product_{thing}";
            var paid = Paid(prices[id] * amount + haggled);
            var order = new { id, amount, shop_type = "product", user_product_id = Stack, price_payed = paid };
            Assert.NotEqual(0, (int)(await client.Execute(client.Command("buyItem", order)))[0]["data"]!["result"]!);
        }

        Assert.Equal(300, await Coins(client));
        Assert.Equal(warehouse, (await client.User())["warehouse"]!.ToJsonString());
    }

    /// <summary>
    /// Level 10 gives 4, and every four full levels add 1.5, rounded down at the end: level 14 has
    /// 5.5, so 5, and level 18 has 7. Level 99 stops at the maximum of 14. The extended 2 and
    /// granted 1 come on top, even of the maximum, which makes 8, 10 and 17. Below the minimum
    /// level the limit is 0 unless the product is unlocked.
    /// </summary>
    [Theory]
    [InlineData(9, false, 0), InlineData(9, true, 6), InlineData(10, false, 7), InlineData(13, false, 7), InlineData(14, false, 8)]
    [InlineData(18, false, 10), InlineData(99, false, 17)]
    public void A_limit_grows_with_the_level_up_to_its_maximum_and_what_was_added_comes_on_top(int level, bool unlocked, int limit)
    {
        var terms = new ShopTerms(MinLevel: 10, UnlockRequired: false, LimitStart: 4, LevelsPerStep: 4, LimitStep: 1.5f, LimitMax: 14);
        Assert.Equal(limit, terms.LimitAt(level, new Allowance(Bought: 3, Extended: 2, Granted: 1, unlocked)));
    }

    /// <summary>Its own text, or the one that it shares with others of its kind.</summary>
    private static IEnumerable<string> DescriptionKeys(JsonNode product) =>
    [
        $"product_{product["_id"]}_info_text",
        .. product["shop_info"]?["shop_categories"]!.AsArray().Select(category => $"product_category_{category}_info_text") ?? [],
        .. (string?)product["construction_info"]?["construction_type"] == "EnclosureDeco"
            ? (string[])["product_category_enc_deco_info_text"] : [],
    ];

    /// <summary>
    /// The 4 is the price of one daisy as the server has it; should that price change, these orders
    /// would be refused.
    /// </summary>
    private static object Order(int amount) =>
        new { id = "product_deco_flower_daisy", amount, shop_type = "product", user_product_id = Stack, price_payed = Paid(4 * amount) };

    private static object Paid(int coins) => new { type = "balance", price = coins, currency = "default" };

    private static async Task Buy(TestClient client, int amount) => await client.Do("buyItem", Order(amount));

    private static async Task<long> Coins(TestClient client) => (long)(await client.User())["balance"]!["default"]!;
}
