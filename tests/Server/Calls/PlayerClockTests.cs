/*
 * Moves the clock between calls and checks that times from the future hold nobody up. The first
 * test lets a second server, 30 days ahead, write a database and hands it to the test's own
 * server. The second test goes 1000 days ahead and back on one server. The third leaves the clock
 * alone after an absence and lets the client lie about when its commands were given.
 */
using System.Text.Json.Nodes;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.PremiumAccount;
using Halvorn.Fennic.Server.Features.Unlocking;
using Halvorn.Tests.Server.Friends;

namespace Halvorn.Tests.Server.Calls;

public sealed class PlayerClockTests : TestServer
{
    private const int Day = 86400;

    protected override bool Neighbours => true;

    [Fact]
    public async Task A_clock_that_was_ahead_holds_up_neither_the_till_nor_timers_nor_days()
    {
        var ahead = new Engine.Timing.DrivenTime(Time.GetUtcNow().AddDays(30));
        var elsewhen = Directory.CreateTempSubdirectory("fennic").FullName;
        // The block ends this server before its database is moved, so that nothing still holds the
        // file or writes to it.
        await using (var server = LocalServer.Start(new ServerOptions { DataFolder = elsewhen, Time = ahead }))
        {
            var early = new TestClient(() => server.Endpoint, ahead);
            await early.Login();
            // Leads from a product to the id of its stack in the warehouse, which the commands
            // below want as user_product_id.
            var stock = (await early.User())["warehouse"]!.AsArray()
                .ToDictionary(stack => (string)stack!["product_id"]!, stack => (string)stack!["_id"]!["$oid"]!);
            var home = ObjectId.New();
            await early.Do("createEnclosure", new
            {
                prototype_id = "enclosure_steppe_small", cell_x = 28, cell_y = 24, rotation = 0, forced_id = home,
                user_product_id = stock["product_enclosure_steppe_small"],
            });
            await early.Do("createAnimalInEnclosure", new
            {
                prototype_id = "animal_fennec", cell_x = 30, cell_y = 26, rotation = 0, forced_id = ObjectId.New(), gender = "male",
                enclosure_instance_id = home, user_product_id = stock["product_animal_fennec"],
            });
            await early.Do("updateParkSimulation");
        }
        // The file is moved within Restart and may replace the database that this server has
        // already written.
        await Restart(() => File.Move(Path.Combine(elsewhen, "server.db"), Path.Combine(Folder, "server.db"), overwrite: true));
        Directory.Delete(elsewhen, recursive: true);

        var client = await Play();
        var steppe = (await Park(client))["enclosures"]!.AsArray()[^1]!;
        // The next feeding is 20 minutes from the present clock, although the animal was placed 30
        // days ahead of it.
        Assert.Equal(Time.GetUtcNow().AddMinutes(20).ToUnixTimeSeconds(), (long)steppe["food_time"]!);
        // Going back to an earlier date must not pass for a new day; only the five days below
        // bring one.
        Assert.Null((await client.Do("updateParkSimulation"))!["day_changed"]);

        Time.Advance(5 * Day);
        Assert.True((bool)(await client.Do("updateParkSimulation"))!["day_changed"]!);
        var office = (await Park(client))["buildings"]!.AsArray()
            .Select(building => building!["ticket_office_info"]).Single(till => till is not null)!;
        // The till was last seen 30 days ahead, which is still 25 days off after these five. It is
        // full only if it doesn't wait for that time.
        Assert.Equal((double)office["max_money"]!, (double)office["money"]!);
    }

    [Fact]
    public async Task Guilds_live_on_and_a_removed_friend_makes_room_after_a_clock_that_was_years_ahead()
    {
        var (anna, ben) = (await Play("anna"), await Play("ben"));
        await Change(ben, player => player.Get<Unlocked>().Features.Add(UnlockableFeature.Friends.Key));
        Time.Advance(1000 * Day);
        var id = await anna.Befriend(ben);
        Assert.True((bool)(await anna.Call("friends", "removeInvite", id, FriendState.Accepted))!);
        await anna.Do("updateParkSimulation");

        // From here on, what was stored about the friendship and the last update lies 1000 days in
        // the future.
        Time.Advance(-1000 * Day);
        await anna.Call("guild", "createInvite", ObjectId.Of("guild guild_first"), "May I join you, please?");
        // Lets two minutes go by with an update after each, within which the request to the guild
        // must have been granted.
        for (var minute = 0; minute < 2; minute++)
        {
            Time.Advance(60);
            await anna.Do("updateParkSimulation");
        }
        Assert.Equal("First Steps", (string)(await anna.Call("guild", "getGuild"))!["name"]!);
        Assert.Equal("Deleted", await anna.Friendships());
        // The removed friendship is still listed as Deleted, and one day must be enough to clear
        // it. Counted from its time of removal, that would take 1000 days more.
        Time.Advance(Day);
        Assert.Equal("", await anna.Friendships());
    }

    /// <summary>Each day brings one present, if the player is there on that day.</summary>
    [Fact]
    public async Task Who_was_away_can_tell_of_his_last_minutes_and_not_of_days_on_which_he_was_silent()
    {
        var client = await Play();
        await Change(client, player => (player.Get<PremiumRecord>().Tier, player.Get<PremiumRecord>().ExpireTime) =
            ("pma_tier_bronze", player.Now.AddDays(30)));
        // The last sign of life before the absence; the claims below are counted from this moment.
        await client.Do("updateParkSimulation");
        var left = Time.GetUtcNow();
        Time.Advance(6 * Day);
        var presents = 0;
        // The first claim lies a minute after he was last heard of, and the last one is the
        // present. With two presents expected in all, these two leave nothing for the four claims
        // between them, which fall into the silence.
        foreach (var said in new[] { 60, Day, 2 * Day, 3 * Day, 5 * Day, 6 * Day }.Select(seconds => left.AddSeconds(seconds)))
        {
            var command = client.Command("collectPremiumDailyBonus", new { action_params = Array.Empty<object>(), account_level = 20 });
            command["client_time"] = said.ToUnixTimeSeconds();
            if ((bool)(await client.Execute(command))[0]["success"]!) presents++;
        }
        Assert.Equal(2, presents);
    }

    private static async Task<JsonNode> Park(TestClient client) => (await client.Call("park", "getAllParksOfUser", "me"))!["parks"]![0]!;
}
