/*
 * Tests what a guild may show as its emblem and who may buy the column that carries it. Both tests
 * put the player into an existing guild through Join, which works on the server's documents and
 * needs no application. The emblem test then changes a copy of the current emblem and compares
 * what the server keeps, while the column test buys before and after joining.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Guilds;
using System.Text.Json.Nodes;

namespace Halvorn.Tests.Server.Guilds;

/// <summary>A guild's emblem consists of what the guild has, and only its members can put it up.</summary>
public sealed class GuildEmblemTests : TestServer
{
    private const string Column = "product_deco_emblem_column";

    /// <summary>
    /// Each refused row departs from the first in one respect: the sign, the shape, a background
    /// that belongs to another shape, or a colour that is not written in hex.
    /// </summary>
    [Theory]
    [InlineData("emblem_round", "emblem_round_bg", "emblem_star", "#00FF88", "success")]
    // That pack is still to be collected for.
    [InlineData("emblem_round", "emblem_round_bg", "emblem_lion", "#00FF88", "failed")]
    [InlineData("emblem_star", "emblem_star_bg", "emblem_star", "#00FF88", "failed")]
    [InlineData("emblem_round", "emblem_flag_bg", "emblem_star", "#00FF88", "failed")]
    [InlineData("emblem_round", "emblem_round_bg", "emblem_star", "green", "failed")]
    public async Task Emblem_is_made_of_what_the_guild_has(string shape, string background, string sign, string colour, string answer)
    {
        var client = await Play();
        await Change(client, player => Join(player, "guild_first").Role = GuildMemberRole.CoLead);
        var id = (string)(await client.Call("guild", "getGuild"))!["_id"]!;
        var before = (await client.Call("guild", "refreshEmblem", id))!;
        // A copy, because the emblem as it was is still needed for the comparison at the end.
        var wanted = before.DeepClone();
        (wanted["emblem_base"]!["emblem_id"], wanted["emblem_base_bg"]!["emblem_id"]) = (shape, background);
        (wanted["emblem_icon"]!["emblem_id"], wanted["emblem_icon"]!["primary_colour"]!["hex"]) = (sign, colour);
        Assert.Equal(answer, (string)(await client.Call("guild", "setEmblem", wanted))!);
        var kept = await client.Call("guild", "refreshEmblem", id);
        // After a refusal the old emblem must be there unchanged. Taking over the valid parts of a
        // wrong one would fail here.
        Assert.True(JsonNode.DeepEquals(answer == "success" ? wanted : before, kept), $"{kept}");
    }

    [Fact]
    public async Task Column_is_sold_to_members_only()
    {
        var client = await Play();
        // Enough for four columns at 2050, so neither refusal can come from a lack of money. The
        // first is due to the missing guild, the last to the column he already has.
        await Change(client, player => player.Get<Wallet>()[Currency.Default] = 10_000);
        Assert.False(await Buys());
        await Change(client, player => Join(player, "guild_first"));
        Assert.True(await Buys());
        Assert.False(await Buys());

        // A result of 1 stands for a refused purchase, and anything else counts as bought.
        async Task<bool> Buys() => (int?)(await client.Execute(client.Command("buyItem", new
        {
            id = Column, amount = 1, user_product_id = "0123456789abcdef01234567", shop_type = "product", price_payed = new { type = "balance", price = 2050, currency = "default" },
        }))).Single()["data"]?["result"] != 1;
    }

    /// <summary>
    /// Returns the new member, so that a test can give him a role within the same change.
    /// </summary>
    private GuildMember Join(Player player, string guild) => Feature<Fennic.Server.Features.Guilds.Guilds>()
        .Join(player.Documents, player.Documents.Find<Guild>(ObjectId.Of($"guild {guild}"))!, GuildPeople.Member(player), player.Now);
}
