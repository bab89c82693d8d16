/*
 * Reports triggers as executed and checks what the server makes of it at different levels:
 * accepted, kept as disputed until the level is reached, or refused. Reach brings the player to a
 * level with two commands, on a server whose developer option is on.
 */
namespace Halvorn.Tests.Server.Triggers;

public sealed class TriggerTests : TestServer
{
    protected override bool Developer => true;

    /// <summary>
    /// One guest is earned once and the bigger limit twice by the higher level given, and neither
    /// at the lower one. An unknown trigger is never earned, however high the level.
    /// </summary>
    [Theory]
    [InlineData("trigger_guest_vera", 18, 0)]
    [InlineData("trigger_guest_vera", 30, 1)]
    [InlineData("trigger_bigger_limit", 19, 0)]
    [InlineData("trigger_bigger_limit", 31, 2)]
    [InlineData("trigger_guest_ida", 60, 0)]
    [InlineData("trigger_nobody_knows", 60, 0)]
    public async Task A_trigger_is_executed_only_as_often_as_it_was_earned(string trigger, int level, int times)
    {
        var client = await Play();
        await Reach(client, level);
        // Three attempts in one batch are more than the highest number expected, 2, so a trigger
        // that is accepted too often shows.
        var results = await client.Execute([.. Enumerable.Range(0, 3).Select(_ => client.Command("setTriggerExecuted", Keys(trigger)))]);
        // A command can succeed and still be disputed, so success alone doesn't count.
        Assert.Equal(times, results.Count(result => (bool)result["success"]! && !(bool)result["data"]!["disputed"]!));
    }

    [Fact]
    public async Task What_was_executed_too_early_waits_until_its_time_has_come()
    {
        const string Trigger = "trigger_guest_vera";
        var client = await Play();
        await Reach(client, 18);
        await client.Execute(client.Command("setTriggerExecuted", Keys(Trigger)));
        Assert.Equal(Trigger, (string?)Assert.Single((await client.User())["disputed_triggers"]!.AsArray()));
        // Level 19 is enough for this trigger and 18 was not; no second report is sent in between.
        await Reach(client, 19);
        Assert.Empty((await client.User())["disputed_triggers"]!.AsArray());
    }

    [Fact]
    public async Task A_removed_trigger_brings_nothing()
    {
        var client = await Play();
        await Reach(client, 19);
        await client.Do("removeTrigger", new { trigger_id = "trigger_guest_vera" });
        // Removing puts the trigger among the executed ones, so a later report is refused outright
        // instead of being disputed.
        Assert.Equal("trigger_guest_vera", (string?)Assert.Single((await client.User())["executed_triggers"]!.AsArray()));
        Assert.False((bool)(await client.Execute(client.Command("setTriggerExecuted", Keys("trigger_guest_vera"))))[0]["success"]!);
    }

    private static object Keys(string trigger) => new { trigger_id = trigger, action_params = new object[] { } };

    /// <summary>
    /// Experience comes first, in an amount meant to suffice for the levels used here, then a
    /// single levelUp names the target. Do asserts both, so a failed preparation doesn't pass for a
    /// result.
    /// </summary>
    private static async Task Reach(TestClient client, int level)
    {
        await client.Do("grantXp", new { amount = 100_000_000 });
        await client.Do("levelUp", new { level, action_params = new object[] { } });
    }
}
