/*
 * Watches the players whom nobody plays deal with guilds: they answer applications and
 * invitations, apply themselves, and invite a player who has none. Their doings advance when a
 * client calls updateParkSimulation, so Minutes moves the clock in small steps and makes that call
 * after each. The tests give upper limits of time, not exact moments.
 */
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Neighbours;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Users;

namespace Halvorn.Tests.Server.Guilds;

/// <summary>Nobody waits long for an answer of those whom nobody plays, and they look for guilds themselves.</summary>
public sealed class GuildLifeTests : GuildServer
{
    protected override bool Neighbours => true;

    [Fact]
    public async Task An_application_is_answered_within_two_minutes()
    {
        var client = await Play();
        Assert.Equal("success", await Answer(client, "createInvite", ObjectId.Of("guild guild_first"), "May I join you, please?"));
        await Minutes(client, 2);
        Assert.Equal("First Steps", (string)(await client.Call("guild", "getGuild"))!["name"]!);
    }

    [Fact]
    public async Task People_apply_to_a_new_guild_and_answer_its_invitations()
    {
        var client = await Play();
        await Found(client, "Brand new");
        await Minutes(client, 30);
        var letters = (await client.Call("guild", "getInvitesForGuild", true))!.AsArray();
        // Half an hour must bring at least one application, but not a flood of them.
        Assert.InRange(letters.Count, 1, 4);
        Assert.All(letters, letter => Assert.NotEqual("", (string)letter!["username"]!));

        var neighbour = Neighbourhood.IdOf("Leni");
        await Change(client, player =>
        {
            // He has to be without a guild before he can be invited, so he is taken out of any he
            // belongs to.
            Feature<Fennic.Server.Features.Guilds.Guilds>().Leave(player.Other(neighbour));
            return true;
        });
        var number = "";
        // Invitations from a guild are addressed to the support number and not to the player's id.
        await Change(client, player => number = player.Other(neighbour).Read<Account>().SupportId);
        Assert.Equal("success", await Answer(client, "createInviteFromGuild", number));
        await Minutes(client, 2);
        // Whether he accepts or declines is left open. What matters is that the invitation no
        // longer waits.
        Assert.DoesNotContain((await client.Call("guild", "getInvitesForGuild", true))!.AsArray(), letter => (bool)letter!["invite"]!["from_guild"]!);
    }

    [Fact]
    public async Task Who_has_a_hall_and_no_guild_is_invited_sooner_or_later()
    {
        var client = await Play();
        // No guild speaks it, so he meets those that speak English.
        await Change(client, player => player.Get<Account>().Language = "HR");
        // The hall is placed directly, without buying or building, since having one is the
        // condition for being invited.
        await Change(client, player => Feature<BuildingKind>().Place(player, player.ParkOf(ParkTemplates.Main)!, "building_guild", 28, 28, 0));
        // Checks hour by hour for up to a day and stops at the first letter, so a second one in
        // the same hour would be noticed below.
        for (var hour = 0; hour < 24 && await Letters() == 0; hour++) await Minutes(client, 60);
        Assert.Equal(1, await Letters());

        async Task<int> Letters() => (await client.Call("guild", "getInvitesForApplicant", true))!.AsArray().Count;
    }

    /// <summary>
    /// One long jump would give the others a single chance to act. Going minute by minute lets them
    /// act at the pace of a game that is open.
    /// </summary>
    private async Task Minutes(TestClient client, int count)
    {
        for (var minute = 0; minute < count; minute++)
        {
            Time.Advance(60);
            await client.Do("updateParkSimulation");
        }
    }
}
