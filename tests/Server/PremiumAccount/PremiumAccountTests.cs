/*
 * Sends premium account commands as a client would, with wrong prices, invented experience or
 * repeated claims, and checks that the server decides by its own record. Change edits the player
 * on the server to set up a state, Accepts sends one command and tells whether it was carried out,
 * and Account reads the result back as the client sees it. The steps within a test build on each
 * other, so their order matters. Waiting is done by moving the Time clock forward.
 */
using System.Text.Json.Nodes;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.PremiumAccount;
using Halvorn.Fennic.Server.Features.Tasks;
using Halvorn.Fennic.Server.Features.Unlocking;

namespace Halvorn.Tests.Server.PremiumAccount;

/// <summary>A client that tells what suits it gets no more than its due.</summary>
public sealed class PremiumAccountTests : TestServer
{
    private const string Bronze = "pma_tier_bronze", Silver = "pma_tier_silver";

    [Fact]
    public async Task Only_what_is_for_sale_is_sold_and_only_for_its_price()
    {
        var client = await Play();
        // 100 covers every order below, so no refusal can be put down to an empty purse.
        await Change(client, player => player.Get<Wallet>()[Currency.Premium] = 100);
        // Each refused order is wrong in one way: a price of 11 instead of 12, extra days that
        // nobody granted, a length of 8 days that is not offered, or a tier that this player
        // cannot buy yet.
        Assert.False(await Accepts(client, "extendPremiumAccount", Purchase(Bronze, 7, 11)));
        Assert.False(await Accepts(client, "extendPremiumAccount", Purchase(Bronze, 7, 12, extraDays: 300)));
        Assert.False(await Accepts(client, "extendPremiumAccount", Purchase(Bronze, 8, 14)));
        Assert.False(await Accepts(client, "extendPremiumAccount", Purchase(Silver, 7, 25)));
        Assert.True(await Accepts(client, "extendPremiumAccount", Purchase(Bronze, 7, 12)));
        // The client may not end an account that is still paid for.
        Assert.False(await Accepts(client, "expirePremiumAccount"));
        Assert.False(await Accepts(client, "disablePremiumAccount"));
        var account = await Account(client);
        // Comparing to the exact second works only as long as the clock is not moved between the
        // purchase and this line.
        var paidUntil = Time.GetUtcNow().AddDays(7).ToUnixTimeSeconds();
        Assert.Equal((Bronze, paidUntil), ((string)account["current_tier"]!, (long)account["expire_time"]!));
    }

    [Fact]
    public async Task Stamps_levels_and_presents_are_paid_once()
    {
        var client = await Play();
        await Change(client, player => player.Get<PremiumRecord>().Stamps = 12);
        Assert.True(await Accepts(client, "grantStampCoins"));
        Assert.False(await Accepts(client, "grantStampCoins"));
        object hydrangeas = new { product_id = "product_deco_flower_hydrangea", user_product_id = "0123456789abcdef01234567", amount = 1 };
        // The coins are there, but the exchange is still refused; the same order goes through at
        // the end, once level and tier have been raised.
        Assert.False(await Accepts(client, "exchangeStampCoins", hydrangeas));

        // client_xp is only what the client claims. The first attempt fails in spite of 9999, and
        // the second succeeds because the server's own record has 42.
        object level = new { level = 2, client_xp = 9999, action_params = Array.Empty<object>() };
        Assert.False(await Accepts(client, "levelUpPremiumAccount", level));
        await Change(client, player => player.Get<PremiumRecord>().Xp = 42);
        Assert.True(await Accepts(client, "levelUpPremiumAccount", level));
        Assert.False(await Accepts(client, "levelUpPremiumAccount", level));

        // Here too the claimed account_level of 20 is no help: without a running tier there are no
        // presents.
        object presents = new { action_params = Array.Empty<object>(), account_level = 20 };
        Assert.False(await Accepts(client, "collectPremiumDailyBonus", presents));
        // Nine days keep the tier running past the one-day jump below, so that the second
        // collection tests the new day and not an expired account.
        await Change(client, player =>
            (player.Get<PremiumRecord>().Tier, player.Get<PremiumRecord>().ExpireTime) = (Bronze, player.Now.AddDays(9)));
        Assert.True(await Accepts(client, "collectPremiumDailyBonus", presents));
        Assert.False(await Accepts(client, "collectPremiumDailyBonus", presents));
        Time.Advance(TimeSpan.FromDays(1).TotalSeconds);
        Assert.True((bool)(await Account(client))["daily_bonus_collectable"]!);
        Assert.True(await Accepts(client, "collectPremiumDailyBonus", presents));

        Assert.True(await Accepts(client, "exchangeStampCoins", hydrangeas));
        Assert.False(await Accepts(client, "exchangeStampCoins", hydrangeas));
        Assert.Equal((2, 2, 0), ((int)(await Account(client))["extend_count"]!, (int)(await Account(client))["current_level"]!,
            (int)(await Account(client))["stamp_coins"]!));
    }

    /// <summary>
    /// Level 2 begins at 42 experience. At 32 it can be bought for 1, while at 42 or more nothing
    /// is left to pay for, so even the matching price of 0 is refused.
    /// </summary>
    [Theory]
    [InlineData(32, 1), InlineData(42, 0), InlineData(900, 0), InlineData(900, -50)]
    public async Task Nobody_is_paid_for_a_level_that_he_has_reached(int xp, int price)
    {
        var client = await Play();
        await Change(client, player => (player.Get<PremiumRecord>().Xp, player.Get<Wallet>()[Currency.Premium]) = (xp, 10));
        var bought = await Accepts(client, "buyPMALevel", new { price_payed = new { type = "balance", price, currency = "premium" } });
        // A price of -50 must leave the balance at 10; taken at its word it would raise it to 60.
        Assert.Equal((price > 0, 10 - Math.Max(0, price)), (bought, (int)(await client.User())["balance"]!["premium"]!));
    }

    [Fact]
    public async Task Quests_come_one_at_a_time_and_after_a_while()
    {
        var client = await Play();
        // Until the feature is unlocked no quest comes, and that is an empty answer rather than an
        // error.
        Assert.Null(await client.Do("generatePmaTask"));
        await Change(client, player => player.Get<Unlocked>().Features.Add("premiumaccount"));
        Assert.NotNull(await client.Do("generatePmaTask"));
        Assert.Null(await client.Do("generatePmaTask"));
        await Change(client, player =>
        {
            player.Get<OpenTasks>().Tasks.Clear();
            // Clearing the open tasks is not enough: ending the quest through the server's own
            // feature starts the wait, which is why the next request still gets nothing until 20
            // hours have gone by.
            Feature<PremiumQuests>().EndPmaQuest(player);
            return true;
        });
        Assert.Null(await client.Do("generatePmaTask"));
        Time.Advance(20 * 3600);
        Assert.NotNull(await client.Do("generatePmaTask"));
    }

    private static async Task<JsonNode> Account(TestClient client) => (await client.User())["premium_account"]!;

    /// <summary>
    /// The terms are exactly what the client claims, so a test can make any of them wrong.
    /// </summary>
    private static object Purchase(string tier, int days, int price, int extraDays = 0) => new
    {
        bought_tier = tier, days, extra_days = extraDays, used_product = false,
        price_payed = new { type = "balance", price, currency = "premium" },
    };

    /// <summary>A paid command that is refused has succeeded in telling why.</summary>
    private static async Task<bool> Accepts(TestClient client, string command, object? keys = null)
    {
        var result = (await client.Execute(client.Command(command, keys)))[0];
        // A missing result counts as accepted, as does 0, because not every command reports one;
        // any other number is a refusal even though success is true.
        return (bool)result["success"]! && (int?)(result["data"] as JsonObject)?["result"] is null or 0;
    }
}
