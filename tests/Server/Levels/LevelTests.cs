namespace Halvorn.Tests.Server.Progress;

public sealed class ProgressTests : TestServer
{
    protected override bool Developer => true;

    [Fact]
    public async Task Levels_bring_their_rewards_once_and_only_with_enough_experience()
    {
        var client = await Play();
        var coins = await Coins(client);
        Assert.Equal(300, coins);

        var early = await client.Execute(client.Command("levelUp", new { level = 2, client_xp = 9999, action_params = new object[] { } }));
        Assert.False((bool)early[0]["success"]!);

        await client.Do("grantXp", new { amount = 160 });
        await client.Do("levelUp", new { level = 3, client_xp = 160, action_params = new object[] { new object[] { new { }, new { } } } });

        var user = await client.User();
        Assert.Equal((3, 160L), ((int)user["current_level"]!, (long)user["current_xp"]!));
        Assert.Equal(coins + 58 + 69, await Coins(client));
        var again = await client.Execute(client.Command("levelUp", new { level = 3, action_params = new object[] { } }));
        Assert.False((bool)again[0]["success"]!);
    }

    [Fact]
    public async Task Every_level_can_be_reached()
    {
        var client = await Play();
        await client.Do("grantXp", new { amount = 100_000_000 });
        var highest = (await client.Templates("user", "getLevels")).AsArray().Count;
        await client.Do("levelUp", new { level = highest, action_params = new object[] { } });
        Assert.NotEmpty((await client.User())["boosters"]!.AsArray());
    }

    [Fact]
    public async Task The_log_tells_what_happened_and_the_ranking_how_much()
    {
        var client = await Play();
        await client.Do("grantXp", new { amount = 160 });
        await client.Do("levelUp", new { level = 2, action_params = new object[] { } });
        Time.Advance(60);
        await client.Do("levelUp", new { level = 3, action_params = new object[] { } });
        Time.Advance(1);

        var now = Time.GetUtcNow().ToUnixTimeSeconds();
        var latest = (await client.Call("user", "getSystemlog", now, 1))![0]!;
        Assert.Equal(("level_up", 3), ((string)latest["type"]!, (int)latest["params"]!["level"]!));
        var older = (await client.Call("user", "getSystemlog", (long)latest["created"]!, 15))!.AsArray();
        Assert.Equal(2, (int)Assert.Single(older)!["params"]!["level"]!);

        var daisies = new
        {
            id = "product_deco_flower_daisy", amount = 1, shop_type = "product", user_product_id = "0123456789abcdef01234567",
            price_payed = new { type = "balance", price = 4 },
        };
        await client.Do("buyItem", daisies);
        await client.Do("sellItem", daisies);
        var sold = (await client.Call("user", "getRankingStatistics", 0, 0))!.AsArray()
            .Single(row => (string)row!["statistic_key"]! == "product_deco_flower_daisy_sold")!;
        Assert.Equal((1, 100), ((int)sold["user_value"]!, (int)sold["percent"]!));
    }

    private static async Task<long> Coins(TestClient client) => (long)(await client.User())["balance"]!["default"]!;
}
