/*
 * Tests how the server keeps sessions, stored answers and accounts, looking both at replies and
 * straight into the database through Sql. Clients log in, repeat or lose messages and delete their
 * accounts, while Restart shows what was really stored. One test adds a feature of its own to the
 * running server to observe the moment an account is closed. The counts of sessions and answers
 * are limits that the server enforces, so changing those limits means changing the numbers here.
 */
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Calls;
using Halvorn.Fennic.Server.Features.Users;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Server.Sessions;

public sealed class SessionTests : TestServer
{
    [Fact]
    public async Task A_device_keeps_its_player_also_after_a_restart_of_both()
    {
        var first = await Play();
        await first.Do("setLoginPassword", new { login = "Ada", password = "" });
        var id = (string)(await first.User())["_id"]!;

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
        // A second run would not answer alike: setting a name that the player already has gives a
        // different state. Equal answers thus show that the stored one was sent.
        var again = await client.Resend();

        Assert.True((bool)first!["batch"]![0]!["data"]!["success"]!);
        Assert.Equal(first.ToJsonString(), again!.ToJsonString());
    }

    [Fact]
    public async Task A_message_whose_answer_is_no_longer_kept_is_refused()
    {
        var client = await Play();
        await client.Do("saveSettings", new { settings = new { round = 0 } });
        // Kept aside because the commands that follow have messages of their own.
        var old = client.LastMessage;
        for (var round = 1; round <= 8; round++)
        {
            // Up to the eighth round the old answer is still among the eight that are kept. Asking
            // for it again does not extend its life, since after eight newer commands it is gone.
            await client.Resend(old);
            await client.Do("saveSettings", new { settings = new { round } });
        }

        // The server still knows that the message was carried out, only not what it answered.
        // Refusing is the one way left not to run it twice, which would set round back to 0.
        Assert.Contains("has been carried out", (await Assert.ThrowsAsync<ServerError>(() => client.Resend(old))).Message);
        Assert.Equal(8, (int)(await client.User())["settings"]!["round"]!);
        Assert.Equal(8L, Sql("SELECT count(*) FROM answers WHERE length(body) > 0"));
    }

    [Fact]
    public async Task Sessions_and_their_answers_do_not_pile_up()
    {
        // The outer count yields a row even when the table is empty, so the text can always be
        // compared.
        const string left = """
            SELECT (SELECT count(*) FROM documents WHERE kind = 'Session') || ' sessions, ' || count(*) || ' answers' FROM answers
            """;
        // A caller who has not logged in leaves neither a session nor a stored answer behind.
        await Connect().Call("util", "getLocalization", "a guest's question");
        Assert.Equal("0 sessions, 0 answers", Sql(left));

        // Five starts of the same device leave two sessions, so older ones are removed as new ones
        // come.
        for (var start = 0; start < 5; start++) await (await Play()).Call("util", "getSupportedLanguages");
        Assert.Equal("2 sessions, 2 answers", Sql(left));

        await (await Play()).Call("user", "deleteUser");
        await Restart();
        Assert.Equal("0 sessions, 0 answers", Sql(left));
    }

    [Fact]
    public async Task A_first_login_whose_answer_got_lost_is_still_the_first()
    {
        var client = Connect();
        await client.Call("util", "getSupportedLanguages");
        // If the repeated message were run as a new login, the player would already exist and the
        // answer could differ from that of a first login.
        var first = await client.Login("freshinstall");
        Assert.Equal(first!.ToJsonString(), (await client.Resend())!.ToJsonString());
    }

    [Fact]
    public async Task A_second_login_ends_the_first()
    {
        var first = await Play();
        var second = await Play();
        Assert.Equal(-1, (await Assert.ThrowsAsync<ServerError>(first.User)).Code);

        await first.Login();
        // Logging in again takes the player back, and now it is the other client that is turned
        // away.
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

        Assert.Equal([true, false, false, true], results.Select(result => (bool)result["success"]!).ToArray());
        Assert.Contains("makeWish", (string)results[1]["data"]!["reason"]!);
        var user = await client.User();
        Assert.Equal(("Ada", "fox"), ((string)user["login"]!, (string)user["settings"]!["avatar_id"]!));
    }

    [Fact]
    public async Task Features_hear_of_a_closing_account_while_it_is_still_there()
    {
        var farewells = new Farewells();
        // The feature has to be in the index before the account is closed, or its method would not
        // be called.
        Server.Services.GetRequiredService<FeatureIndex>().Add(farewells, developer: false);
        var client = await Play();
        await client.Do("setLoginPassword", new { login = "Ada" });
        var id = (string)(await client.User())["_id"]!;

        await client.Call("user", "deleteUser");

        // The name can only be read while the account still exists, and a single entry shows that
        // the call came exactly once.
        Assert.Equal(["Ada"], farewells.Names);
        Assert.Null((await (await Play("another device")).Call("park", "getForeignParkOfUser", id))!["park"]);
        // No document may still name the deleted player as owner, whatever its kind.
        Assert.Equal(0L, Sql($"SELECT count(*) FROM documents WHERE owner = '{id}'"));
    }

    [Fact]
    public async Task Names_are_written_in_any_script_and_belong_to_one_player()
    {
        var (anna, ben) = (await Play("anna"), await Play("ben"));
        (TestClient Player, string Name, string State)[] wishes =
        [
            (anna, " Jörg ", ""), (ben, "JO\u0308RG", "user_exists"), (ben, "Анна", ""), (ben, "Ben\u202e", "invalid"),
            (ben, new string('x', 25), "invalid"), (ben, " ", "invalid"), (anna, "Jörg", "same_name"),
        ];
        foreach (var (player, name, state) in wishes)
            Assert.Equal(state, (string)(await player.Do("setLoginPassword", new { login = name }))!["state"]!);
        Assert.Equal(("Jörg", "Анна"), ((string)(await anna.User())["login"]!, (string)(await ben.User())["login"]!));
    }

    private sealed class Farewells : IFeature
    {
        public List<string> Names { get; } = [];

        /// <summary>
        /// Nothing here calls this directly; the attribute marks it for the server to call when an
        /// account closes.
        /// </summary>
        [ClosingAccount] public void Leave(Player player) => Names.Add(player.Get<Account>().Name);
    }
}
