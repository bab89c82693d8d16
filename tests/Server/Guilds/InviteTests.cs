/*
 * Follows letters between players and guilds: applications written by a player, and invitations
 * sent by a guild. Each test lets its leads found guilds with Found, has letters written, and then
 * tries answers from the right and the wrong people. Answer gives the word with which the server
 * takes or refuses a call, and List gives the letters one side can see. Letter ids come from those
 * lists, so a letter must be listed before it can be answered.
 */
using System.Text.Json.Nodes;

namespace Halvorn.Tests.Server.Guilds;

/// <summary>Players get into guilds by letters, and each letter is answered once, by whom it concerns.</summary>
public sealed class InviteTests : GuildServer
{
    /// <summary>
    /// Long enough to pass the check that turns down "Hi" as unfit.
    /// </summary>
    private const string Words = "May I join you, please?";

    [Fact]
    public async Task An_application_is_accepted_by_a_lead_and_by_nobody_else()
    {
        var (lead, applicant, other) = (await Play("lead"), await Play("applicant"), await Play("other"));
        var (ours, theirs) = (await Found(lead, "Ours"), await Found(other, "Theirs"));
        await lead.Call("guild", "setSearching", ours, false);
        Assert.Equal("not_searching", await Answer(applicant, "createInvite", ours, Words));
        await lead.Call("guild", "setSearching", ours, true);
        // The order matters: had the unfit "Hi" been kept as a letter, the second try would be
        // told letter_sent instead of success.
        foreach (var (message, answer) in ((string, string)[])[("Hi", "unfit_text"), (Words, "success"), (Words, "letter_sent")])
            Assert.Equal(answer, await Answer(applicant, "createInvite", ours, message));
        Assert.Equal("guild_not_found", await Answer(applicant, "createInvite", "nowhere", Words));

        var letter = Assert.Single(await List(lead, "getInvitesForGuild", false))!;
        Assert.Null(letter["username"]);
        var id = (string)letter["invite"]!["_id"]!;
        // Names aren't in the list itself and are asked for by letter id. The cast keeps the array
        // one parameter; without it a string array would be spread out as the whole parameter
        // list.
        Assert.NotNull(Assert.Single(await List(lead, "getDataForGuildInvites", (object)new[] { id }))!["username"]);
        Assert.Empty(await List(other, "getInvitesForGuild", true));
        // A stranger who leads another guild fails at this one for not being a member, and at his
        // own because the letter isn't addressed to it. The applicant can't accept his own letter
        // either.
        Assert.Equal("no_member", await Answer(other, "acceptInvite", ours, id));
        Assert.Equal("letter_not_found", await Answer(other, "acceptInvite", theirs, id));
        Assert.Equal("letter_not_found", (string)(await other.Call("guild", "removeInvite", id))!);
        Assert.Equal("no_member", await Answer(applicant, "acceptInvite", ours, id));

        Assert.Equal("success", await Answer(lead, "acceptInvite", ours, id));
        Assert.Equal("letter_not_found", await Answer(lead, "acceptInvite", ours, id));
        Assert.Equal(ours, (string)(await applicant.Call("guild", "getGuild"))!["_id"]!);
        // He is in the guild now, so he is refused for his role and no longer as a stranger. The
        // letter is already gone, which shows that the role is checked first.
        Assert.Equal("insufficient_permissions", (string)(await applicant.Call("guild", "declineInvite", ours, id))!);
    }

    /// <summary>
    /// One player has applied to the first guild and is invited by the second. Taking the
    /// invitation must clear away both letters, or the first guild could still accept somebody who
    /// is already elsewhere.
    /// </summary>
    [Fact]
    public async Task Who_has_joined_a_guild_is_awaited_by_no_other()
    {
        var (first, second, player) = (await Play("first"), await Play("second"), await Play("player"));
        var (one, two) = (await Found(first, "One"), await Found(second, "Two"));
        Assert.Equal("success", await Answer(player, "createInvite", one, Words));
        Assert.Equal("player_not_found", await Answer(second, "createInviteFromGuild", "??????"));
        var number = (string)(await player.User())["support_id"]!;
        Assert.Equal("success", await Answer(second, "createInviteFromGuild", number));
        // The end of the span is set an hour ahead, so that the entry just written is inside it.
        // The founding is in the history too, so finding the invitation at the front shows that
        // the newest comes first.
        var history = (await second.Call("guild", "getGuildHistory", two, null, Time.GetUtcNow().AddHours(1).ToUnixTimeMilliseconds(), 9))!["logs"]!;
        Assert.Equal("guild_invite_admin", (string)history[0]!["type"]!);

        var letters = await List(player, "getInvitesForApplicant", true);
        Assert.Equal([("One", false), ("Two", true)], letters.Select(letter => ((string)letter!["guild_name"]!, (bool)letter["invite"]!["from_guild"]!)));
        // An own application is nothing that he could accept.
        Assert.Equal("letter_not_found", await Answer(player, "acceptInviteSentByGuild", (string)letters[0]!["invite"]!["_id"]!));
        Assert.Equal("success", await Answer(player, "acceptInviteSentByGuild", (string)letters[1]!["invite"]!["_id"]!));
        Assert.Empty(await List(player, "getInvitesForApplicant", true));
        Assert.Empty(await List(first, "getInvitesForGuild", true));
        // Neither side can start anew: the first guild can't invite him, nor can he apply to it.
        Assert.Equal("in_guild", await Answer(first, "createInviteFromGuild", number));
        Assert.Equal("in_guild", await Answer(player, "createInvite", one, Words));
    }

    [Fact]
    public async Task A_guild_that_ends_its_search_has_no_letters_left()
    {
        var (lead, player) = (await Play("lead"), await Play("player"));
        var guild = await Found(lead, "Short");
        await Answer(player, "createInvite", guild, Words);
        // The answer says whether the change was made and not how the search now stands: the lead
        // gets true for setting it to false.
        Assert.False((bool)(await player.Call("guild", "setSearching", guild, false))!);
        Assert.True((bool)(await lead.Call("guild", "setSearching", guild, false))!);
        // The letter must be gone for both sides, not just from the guild's list.
        Assert.Empty(await List(player, "getInvitesForApplicant", true));
        Assert.Empty(await List(lead, "getInvitesForGuild", true));
    }

    private static async Task<JsonArray> List(TestClient client, string call, params object[] parameters) =>
        (await client.Call("guild", call, parameters))!.AsArray();
}
