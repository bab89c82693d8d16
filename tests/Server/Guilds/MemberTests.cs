/*
 * Checks who may change roles and remove members, first step by step and then with two people
 * acting at once. Guilds come from Found and members from Join, which needs no letter. Both tests
 * take member ids in the order of joining, so ids[0] is the founder and ids[1] the friend, and
 * they name these ids in their later calls.
 */
using System.Text.Json.Nodes;

namespace Halvorn.Tests.Server.Guilds;

/// <summary>Members get other roles and go, and there is always one lead.</summary>
public sealed class MemberTests : GuildServer
{
    [Fact]
    public async Task The_lead_is_handed_over_once_and_nobody_is_lost()
    {
        var (lead, friend, third) = (await Play("lead"), await Play("friend"), await Play("third"));
        var guild = await Found(lead, "Three");
        foreach (var other in (TestClient[])[friend, third]) await Join(other, guild);
        // Kept as a list, because roles change and members go while the ids are still needed.
        var ids = (await Members()).Select(member => (string)member!["_id"]!).ToList();

        Assert.Equal("insufficient_permissions", await Answer(friend, "changeMemberRole", ids[1], "lead"));
        // While others are in the guild its lead can't go. He may once he has handed over, and the
        // last member may although he leads.
        Assert.Equal("insufficient_permissions", (string)(await lead.Call("guild", "deleteMember", ids[0]))!);
        Assert.Equal("colead", (string)(await lead.Call("guild", "changeMemberRole", ids[1], "colead"))!["role"]!);
        Assert.Equal("insufficient_permissions", await Answer(friend, "changeMemberRole", ids[2], "lead"));
        Assert.Equal("insufficient_permissions", (string)(await friend.Call("guild", "deleteMember", ids[0]))!);

        // He presses twice, on two devices.
        await lead.Call("guild", "changeMemberRole", ids[1], "lead");
        // The first press has made him colead, so the second finds him without the right to name a
        // lead. Otherwise there would be two.
        Assert.Equal("insufficient_permissions", await Answer(lead, "changeMemberRole", ids[2], "lead"));
        Assert.Equal(["colead", "lead", "member"], (await Members()).Select(member => (string)member!["role"]!));

        Assert.Equal(ids[2], (string)(await lead.Call("guild", "deleteMember", ids[2]))!);
        Assert.Null(await third.Call("guild", "getGuild"));
        Assert.Equal(ids[0], (string)(await lead.Call("guild", "deleteMember", ids[0]))!);
        Assert.Equal(ids[1], (string)(await friend.Call("guild", "deleteMember", ids[1]))!);
        Assert.Null(await friend.Call("guild", "getGuild"));

        // Asked by the friend, since he stays in the guild longest.
        async Task<JsonArray> Members() => (await friend.Call("guild", "getGuildMemberData", guild))!.AsArray();
    }

    [Fact]
    public async Task Of_two_leads_who_act_at_the_same_moment_one_comes_first()
    {
        var (lead, friend, applicant) = (await Play("lead"), await Play("friend"), await Play("applicant"));
        var guild = await Found(lead, "Two minds");
        await Join(friend, guild);
        var ids = (await Members()).Select(member => (string)member!["_id"]!).ToList();
        await lead.Call("guild", "changeMemberRole", ids[1], "colead");

        Assert.Equal("success", await Answer(applicant, "createInvite", guild, "May I join you, please?"));
        var letter = (string)(await lead.Call("guild", "getInvitesForGuild", false))![0]!["invite"]!["_id"]!;
        var answers = await Task.WhenAll(Answer(lead, "acceptInvite", guild, letter), Answer(friend, "acceptInvite", guild, letter));
        // Either may win, so the answers are sorted: letter_not_found comes before success.
        Assert.Equal(["letter_not_found", "success"], answers.Order());
        // Skipping the two old members must leave exactly one, so the applicant wasn't let in
        // twice.
        var newcomer = (string)Assert.Single((await Members()).Skip(2))!["_id"]!;

        var removed = await Task.WhenAll(lead.Call("guild", "deleteMember", newcomer), friend.Call("guild", "deleteMember", newcomer));
        // True sorts above false, so descending order puts no_member in front, whoever was slower.
        Assert.Equal(["no_member", newcomer], removed.Select(answer => (string)answer!).OrderByDescending(answer => answer == "no_member"));

        // Whichever comes first: somebody leads the guild.
        await Task.WhenAll(lead.Call("guild", "changeMemberRole", ids[1], "lead"), friend.Call("guild", "deleteMember", ids[1]));
        // If the handover comes first, the friend leads and can't go; if the removal does, there
        // is nobody to hand over to and the old lead stays. He does the asking, as the friend may
        // be gone.
        Assert.Single(await Members(), member => (string)member!["role"]! == "lead");

        async Task<JsonArray> Members() => (await lead.Call("guild", "getGuildMemberData", guild))!.AsArray();
    }
}
