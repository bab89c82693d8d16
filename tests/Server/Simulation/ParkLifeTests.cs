/*
 * Plays through a test server what a park earns over time and what its player may take out of it.
 * A test typically calls Play, moves the server's clock with Time.Advance, sends
 * updateParkSimulation so that the elapsed time becomes money, and then collects. Building and
 * Coins fetch the park and the balance afresh, so the assertions compare what the server holds
 * before and after a command.
 */
using System.Text.Json.Nodes;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Videos;
using Halvorn.Fennic.Server.Features.Modifiers;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Server.Simulation;

public sealed class ParkLifeTests : TestServer
{
    [Fact]
    public async Task A_park_earns_while_its_player_is_away_and_pays_out_once()
    {
        var client = await Play();
        var stand = await Building(client, "building_store_drink_small");
        await client.Do("pathConnectionChanged", new { instance_id = (string)stand["_id"]!["$oid"]!, connected = true });
        var news = await client.Do("updateParkSimulation", new { absent_seconds = 0 });
        Assert.True((bool)news!["day_changed"]!);

        // The extra 30 seconds earn nothing, because time away counts in whole minutes. The
        // absent_seconds and visitors that the client sends next are far too high, and the figures
        // below hold only if the server goes by its own clock.
        Time.Advance(3 * 3600 + 30);
        Assert.Null((await client.Do("updateParkSimulation", new { absent_seconds = 999999, visitors = 999 }))!["day_changed"]);
        var office = (await Building(client, "building_ticket_office"))["ticket_office_info"]!;
        // Each visitor brings 0.006 a second, so 10800 seconds make 64.8 per visitor. Dividing the
        // till by that must give a whole number of visitors, which the next line checks to three
        // decimals.
        var visitors = (double)office["money"]! / (3 * 3600 * 0.006);
        Assert.Equal(Math.Round(visitors), visitors, 3);
        Assert.InRange(visitors, 5, 20);
        Assert.True((double)(await Building(client, "building_store_drink_small"))["store_info"]!["money"]! >= 5);

        // With at most 20 visitors the till holds no more than 1296, so 9000 must be refused. The
        // refusal must also leave the till as it was, or the honest collection below would fail.
        var greedy = await client.Execute(client.Command("collectTicketOffice", new { collected_money = 9000, video_watched = false }));
        Assert.False((bool)greedy[0]["success"]!);
        var coins = await Coins(client);
        var money = (int)(double)office["money"]!;
        await client.Do("collectTicketOffice", new { collected_money = money, video_watched = false });
        Assert.Equal(coins + money, await Coins(client));
    }

    /// <summary>
    /// The bonus of 10 percent makes 110 out of 100 only when its perk belongs to the ticket
    /// office. A bonus for stores leaves the same collection at 100.
    /// </summary>
    [Theory]
    [InlineData(Perk.TicketOfficeMoney, 110), InlineData(Perk.StoreMoney, 100)]
    public async Task A_premium_bonus_comes_on_top_of_its_own_till(Perk perk, int paid)
    {
        var client = await Play();
        Server.Services.GetRequiredService<PlayerModifiers>().AddSource(_ => [new PremiumBonus(perk, 10)]);
        await client.Do("updateParkSimulation", new { absent_seconds = 0 });
        Time.Advance(3 * 3600);
        await client.Do("updateParkSimulation", new { absent_seconds = 3 * 3600 });
        var coins = await Coins(client);
        await client.Do("collectTicketOffice", new { collected_money = 100, video_watched = false });
        Assert.Equal(coins + paid, await Coins(client));
    }

    [Theory]
    [InlineData("collectTicketOffice", "collected_money", 2)]
    [InlineData("collectMoneyFromStore", "money", 2)]
    [InlineData("collectWaste", "collected_waste", 1)]
    [InlineData("performPurchase", "purchase_type", "drink")]
    public async Task A_client_may_be_a_little_ahead_but_only_once(string command, string key, object value)
    {
        var client = await Play();
        var stand = (string)(await Building(client, "building_store_drink_small"))["_id"]!["$oid"]!;
        await client.Do("pathConnectionChanged", new { instance_id = stand, connected = true });
        var keys = new Dictionary<string, object> { [key] = value, ["building_instance_id"] = stand };

        // Both commands go out in one batch with no time between them. The first is granted
        // although the simulation has not yet credited the amount, and the second finds that
        // leeway used up. After an hour's earnings the same command works again.
        var results = await client.Execute(client.Command(command, keys), client.Command(command, keys));
        Assert.Equal([true, false], results.Select(result => (bool)result["success"]!).ToArray());

        Time.Advance(3600);
        await client.Do("updateParkSimulation");
        await client.Do(command, keys);
    }

    [Fact]
    public async Task Nothing_is_taken_from_the_till_of_another_player()
    {
        var (client, other) = (await Play(), await Play("other"));
        var stand = (string)(await Building(other, "building_store_drink_small"))["_id"]!["$oid"]!;
        var park = (string)(await other.Call("park", "getAllParksOfUser", "me"))!["parks"]![0]!["_id"]!;
        // The command is sent by one player but names the stand and the park of the other, so both
        // ids are real and only the ownership is wrong.
        var theft = client.Command("collectMoneyFromStore", new { building_instance_id = stand, money = 1, park_id = park });
        Assert.False((bool)(await client.Execute(theft))[0]["success"]!);
    }

    [Fact]
    public async Task A_video_adds_half_of_the_till_if_it_was_watched_in_the_game_and_only_once()
    {
        var client = await Play();
        await client.Do("updateParkSimulation");
        Time.Advance(6 * 3600);
        await client.Do("updateParkSimulation");
        var (coins, proof) = (await Coins(client), VideoProof.Hash(7, VideoProof.DefaultSecret));
        // The proof is made for timestamp 7, which the command repeats. The invented hash is
        // refused, the true one is accepted, and its second use is refused.
        var results = await client.Execute([.. new[] { "made up", proof, proof }.Select(hash =>
            client.Command("collectTicketOffice", new { collected_money = 101, video_watched = true, video_hash = hash, timestamp = 7 }))]);
        Assert.Equal([false, true, false], results.Select(result => (bool)result["success"]!).ToArray());
        // Half of 101 is 50.5 and is rounded down, so 101 + 50 = 151 coins arrive, once.
        Assert.Equal(coins + 151, await Coins(client));
    }

    /// <summary>
    /// Looks only into the player's first park. Single throws unless exactly one building there has
    /// the template.
    /// </summary>
    private static async Task<JsonNode> Building(TestClient client, string template) =>
        (await client.Call("park", "getAllParksOfUser", "me"))!["parks"]![0]!["buildings"]!.AsArray()
            .Single(building => (string)building!["building_id"]! == template)!;

    private static async Task<long> Coins(TestClient client) => (long)(await client.User())["balance"]!["default"]!;
}
