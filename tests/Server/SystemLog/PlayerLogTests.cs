/*
 * Raises a player by two levels, a minute apart, and pages backwards through his log by time.
 */
namespace Halvorn.Tests.Server.SystemLog;

public sealed class PlayerLogTests : TestServer
{
    protected override bool Developer => true;

    [Fact]
    public async Task The_log_tells_what_happened_newest_first()
    {
        var client = await Play();
        await client.Do("grantXp", new { amount = 160 });
        await client.Do("levelUp", new { level = 2, action_params = new object[] { } });
        Time.Advance(60);
        await client.Do("levelUp", new { level = 3, action_params = new object[] { } });
        // The time passed to getSystemlog is an exclusive upper bound, so without this second the
        // newest entry would be left out.
        Time.Advance(1);

        var now = Time.GetUtcNow().ToUnixTimeSeconds();
        var latest = (await client.Call("user", "getSystemlog", now, 1))![0]!;
        Assert.Equal(("level_up", 3), ((string)latest["type"]!, (int)latest["params"]!["level"]!));
        // Passing the time of the entry just seen gives the next page. Level 3 is not repeated,
        // and level 2 is the only one left, although 15 were asked for.
        var older = (await client.Call("user", "getSystemlog", (long)latest["created"]!, 15))!.AsArray();
        Assert.Equal(2, (int)Assert.Single(older)!["params"]!["level"]!);
    }
}
