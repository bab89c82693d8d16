/*
 * Checks that levels are granted on the server's own count of experience and pay their rewards
 * once. Experience is given with grantXp, levelUp then asks for a level, and the user's data shows
 * what came of it.
 */
namespace Halvorn.Tests.Server.Levels;

public sealed class LevelTests : TestServer
{
    protected override bool Developer => true;

    [Fact]
    public async Task Levels_bring_their_rewards_once_and_only_with_enough_experience()
    {
        var client = await Play();
        var coins = await Coins(client);
        Assert.Equal(300, coins);

        // The client claims 9999, but none has been granted, and the claim doesn't help.
        var early = await client.Execute(client.Command("levelUp", new { level = 2, client_xp = 9999, action_params = new object[] { } }));
        Assert.False((bool)early[0]["success"]!);

        await client.Do("grantXp", new { amount = 160 });
        await client.Do("levelUp", new { level = 3, client_xp = 160, action_params = new object[] { new object[] { new { }, new { } } } });

        var user = await client.User();
        Assert.Equal((3, 160L), ((int)user["current_level"]!, (long)user["current_xp"]!));
        // One command covers two levels and pays for both: 300 + 58 + 69 = 427.
        Assert.Equal(coins + 58 + 69, await Coins(client));
        var again = await client.Execute(client.Command("levelUp", new { level = 3, action_params = new object[] { } }));
        Assert.False((bool)again[0]["success"]!);
    }

    [Fact]
    public async Task Every_level_can_be_reached()
    {
        var client = await Play();
        await client.Do("grantXp", new { amount = 100_000_000 });
        // The number of levels serves as the highest level, which holds while they are numbered
        // from 1 without gaps.
        var highest = (await client.Templates("user", "getLevels")).AsArray().Count;
        await client.Do("levelUp", new { level = highest, action_params = new object[] { } });
        Assert.NotEmpty((await client.User())["boosters"]!.AsArray());
    }

    private static async Task<long> Coins(TestClient client) => (long)(await client.User())["balance"]!["default"]!;
}
