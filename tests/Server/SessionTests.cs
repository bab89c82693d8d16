/*
 * Follows a player's login through restarts, repeated messages, competing logins and batches with
 * refused commands. Play logs a device in and User reads the player back, so a test changes
 * something, disturbs the connection and compares what is left. Connect gives a client that has
 * not logged in.
 */
namespace Halvorn.Tests.Server;

public sealed class SessionTests : TestServer
{
    [Fact]
    public async Task A_device_keeps_its_player_also_after_a_restart_of_both()
    {
        var first = await Play();
        await first.Do("setLoginPassword", new { login = "Ada", password = "" });
        var id = (string)(await first.User())["_id"]!;

        // The player has to be found again from stored data, since nothing held in memory outlives
        // this.
        await Restart();
        var again = await (await Play()).User();

        Assert.Equal((id, "Ada"), ((string)again["_id"]!, (string)again["login"]!));
        Assert.NotEqual(id, (string)(await (await Play("another device")).User())["_id"]!);
    }

    [Fact]
    public async Task A_message_that_comes_again_gets_the_same_answer_and_runs_once()
    {
        var client = await Play();
        var first = await client.Call(
            "commands", "executeBatch", new[] { client.Command("setLoginPassword", new { login = "Ada" }) }, "batch_lazy");
        await Restart();
        // The same message goes to a restarted server, so the first answer must have been stored
        // along with its effect.
        var again = await client.Resend();

        Assert.True((bool)first!["batch"]![0]!["data"]!["success"]!);
        Assert.Equal(first.ToJsonString(), again!.ToJsonString());
    }

    [Fact]
    public async Task A_second_login_ends_the_first()
    {
        var first = await Play();
        var second = await Play();
        // The newest login holds the player: an older client gets -1, while one that never logged
        // in gets -2 below.
        Assert.Equal(-1, (await Assert.ThrowsAsync<ServerError>(first.User)).Code);

        await first.Login();
        await first.User();
        Assert.Equal(-1, (await Assert.ThrowsAsync<ServerError>(second.User)).Code);
        Assert.Equal(-2, (await Assert.ThrowsAsync<ServerError>(Connect().User)).Code);
    }

    [Fact]
    public async Task A_refused_command_leaves_no_trace_and_the_others_stand()
    {
        var client = await Play();
        var results = await client.Execute(
            client.Command("setLoginPassword", new { login = "Ada" }),
            client.Command("makeWish"),
            client.Command("grantXp", new { amount = 100 }),
            client.Command("saveSettings", new { settings = new { avatar_id = "fox" } }));

        // Each command succeeds or fails by itself, and the last is carried out after two
        // refusals.
        Assert.Equal([true, false, false, true], results.Select(result => (bool)result["success"]!).ToArray());
        Assert.Contains("makeWish", (string)results[1]["data"]!["reason"]!);
        var user = await client.User();
        Assert.Equal(("Ada", "fox"), ((string)user["login"]!, (string)user["settings"]!["avatar_id"]!));
    }
}
