/*
 * Tests guests' gifts and their moves between parks by sending the client's commands to a server
 * whose clock stands still until it is advanced. Guests are first placed directly in the player's
 * state through Change, which also hands their ids to the test. Each command is then judged by its
 * success flag or by the number of gifts the user's data reports.
 */
using Halvorn.Fennic.Server.Features.Npcs;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Tests.Server.Npcs;

/// <summary>Emil has his first gift after four hours and the next one after five. The trader has none.</summary>
public sealed class GiftTests : TestServer
{
    [Fact]
    public async Task A_gift_is_given_once_and_only_when_its_time_has_come()
    {
        var client = await Play();
        string emil = "", trader = "";
        await Change(client, player =>
        {
            emil = Feature<NpcKind>().Place(player, player.Park, "npc_grandpa", 0, 0, 0).Id;
            return trader = Feature<NpcKind>().Place(player, player.Park, "npc_trader", 0, 0, 0).Id;
        });

        Assert.False(await Take(emil));
        Time.Advance(4 * 3600);
        // The tuple is evaluated from left to right, so the second call meets a gift that has just
        // been taken.
        Assert.Equal((true, false, false), (await Take(emil), await Take(emil), await Take(trader)));

        Time.Advance(5 * 3600);
        // The result is Emil's count of gifts so far. One diamond is too little, and naming him
        // twice does not earn him two gifts, so the count stays at 1. Two diamonds for one guest
        // are right and raise it to 2.
        Assert.Equal((1, 1, 2), (await TakeAll(diamonds: 1, emil), await TakeAll(diamonds: 2, emil, emil), await TakeAll(diamonds: 2, emil)));
        Assert.False(await Take(emil));

        async Task<bool> Take(string guest) => (bool)(await client.Execute(client.Command("grantNpcReward", new { id = guest })))[0]["success"]!;

        // Looks at the count instead of the answer, so a refused command shows as an unchanged
        // number.
        async Task<int> TakeAll(int diamonds, params string[] guests)
        {
            await client.Execute(client.Command("grantAllNpcRewards", new
            {
                npc_list = guests, price_payed = new { type = "balance", price = diamonds, currency = "premium" },
            }));
            return (int)(await client.User())["npcs"]!.AsArray().Single(npc => (string)npc!["npc_id"]! == "npc_grandpa")!["reward_amount"]!;
        }
    }

    /// <summary>
    /// Eight girls fill the main park while Emil waits in the lounge. The hospital refuses him
    /// although it is unlocked, and the savanna because it is not. The accepted move comes last,
    /// since it takes him out of the lounge and would spoil the other cases.
    /// </summary>
    [Fact]
    public async Task A_guest_is_sent_only_to_open_parks_and_not_from_the_lounge_into_a_full_one()
    {
        var client = await Play();
        var guest = "";
        await Change(client, player =>
        {
            for (var i = 0; i < 8; i++) Feature<NpcKind>().Place(player, player.Park, "npc_girl", 0, 0, 0);
            var last = Feature<NpcKind>().Place(player, player.Park, "npc_grandpa", 0, 0, 0);
            player.Get<OwnParks>().Unlocked.UnionWith(["park_zaz_second", "park_zaz_rehab"]);
            // He is placed like the others first and only then moved to the lounge, so he takes
            // none of the places in the park.
            last.InLounge = true;
            return guest = last.Id;
        });

        Assert.Equal(
            (false, false, false, true),
            (await Send("park_main"), await Send("park_zaz_rehab"), await Send("park_zaz_savanna"), await Send("park_zaz_second")));

        async Task<bool> Send(string park) => (bool)(await client.Execute(client.Command("updateNpc", new
        {
            instance_id = guest, cell_x = 30, cell_y = 30, rotation = 0, park_template_id = park, in_lounge = false, name = "Emil",
        })))[0]["success"]!;
    }
}
