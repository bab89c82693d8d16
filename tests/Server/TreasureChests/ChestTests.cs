/*
 * Follows one chest through its openings, with the clock moved to just before and just at the
 * moment it is full. Open and Reset send the commands as a client and share the id of the chest,
 * so it has to be placed first.
 */
using System.Text.Json.Nodes;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Tests.Server.TreasureChests;

/// <summary>The chest fills in 20 minutes, and in 25 more with each opening.</summary>
public sealed class ChestTests : TestServer
{
    [Fact]
    public async Task A_chest_gives_one_treasure_until_it_is_full_again_or_its_time_is_paid_for()
    {
        var client = await Play();
        var chest = "";
        await Change(client, player => chest = Feature<BuildingKind>().Place(player, player.Park, "building_treasure_chest", 30, 30, 0).Id);

        // A chest that was just placed is full.
        Assert.True(await Open());
        var balance = (await client.User())["balance"];
        // After one opening it takes 20 + 25 = 45 minutes: refused at 44, allowed at 45. The
        // refusal must leave the balance as it was.
        Time.Advance(44 * 60);
        Assert.False(await Open());
        Assert.True(JsonNode.DeepEquals(balance, (await client.User())["balance"]));
        Time.Advance(60);
        Assert.True(await Open());

        Time.Advance(60);
        // After two openings it takes 20 + 2 * 25 = 70 minutes, of which 69 are left. One diamond
        // is too little for that, two are enough. The answer to the reset is ignored, as the next
        // opening shows whether it worked.
        await Reset(diamonds: 1);
        Assert.False(await Open());
        await Reset(diamonds: 2);
        Assert.True(await Open());

        async Task<bool> Open() => await Succeeds("openTreasureChest", new { instance_id = chest });

        Task Reset(int diamonds) => Succeeds(
            "resetChestTimer", new { instance_id = chest, price_payed = new { type = "balance", price = diamonds, currency = "premium" } });

        async Task<bool> Succeeds(string command, object keys) =>
            (bool)(await client.Execute(client.Command(command, keys)))[0]["success"]!;
    }
}
