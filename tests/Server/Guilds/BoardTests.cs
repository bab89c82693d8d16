/*
 * Follows a guild's board from its first entry to the deletion of most of them, with a lead, an
 * ordinary member and a stranger. Post, Do and Board wrap the guild calls for the one guild that
 * the test founds. Positions in the board matter: ids are taken once from its order, and later
 * steps pin and delete by them.
 */
using System.Text.Json.Nodes;

namespace Halvorn.Tests.Server.Guilds;

/// <summary>On a guild's board, everybody writes for himself, and its leads keep order.</summary>
public sealed class BoardTests : GuildServer
{
    /// <summary>
    /// Kinds of entries by their number in the protocol. Members may send the first two, whereas a
    /// client that sends the third is refused.
    /// </summary>
    private const int Text = 1, Sticker = 2, MemberJoined = 10;

    [Fact]
    public async Task Members_write_what_is_theirs_and_leads_keep_order()
    {
        var (lead, friend, stranger) = (await Play("lead"), await Play("friend"), await Play("stranger"));
        var guild = await Found(lead, "Two of us");
        await Join(friend, guild);
        Assert.True(await Post(friend, Text, " Hello!\u202E\n"));
        Assert.True(await Post(friend, Sticker, "sticker_fennec"));
        // None of these may leave a trace: a sticker he cannot use, a path instead of a sticker,
        // an entry of the kind that reports a new member, a text of nothing but blanks, and a text
        // from somebody outside the guild.
        foreach (var (who, type, words) in ((TestClient, int, string)[])
            [(friend, Sticker, "sticker_party"), (friend, Sticker, "../config"), (friend, MemberJoined, "Ha"), (friend, Text, " \n"), (stranger, Text, "Hi")])
            Assert.False(await Post(who, type, words));
        // Oldest first. The entry without a message was written by none of the posts above, and
        // the text has lost its blanks, its line break and the direction mark.
        Assert.Equal([null, "Hello!", "sticker_fennec"], (await Board()).Select(entry => (string?)entry!["params"]!["message"]));
        // The answer to a stranger may lack the list entirely, which counts as empty.
        Assert.Empty((await stranger.Call("guild", "getNotificationsForGuild", guild, false))!["notifications"]?.AsArray() ?? []);

        // Index 0 is the entry without a message, 1 the friend's text and 2 his sticker.
        var ids = (await Board()).Select(entry => (string)entry!["_id"]!).ToList();
        Assert.Equal("insufficient_permissions", await Do(friend, "pinNotification", ids[1], true));
        Assert.Equal("success", await Do(lead, "pinNotification", ids[1], true));
        Assert.Equal(ids[1], (string)Assert.Single(await Board(pinned: true))!["_id"]!);

        Assert.True(await Post(lead, Text, "Mine"));
        var own = (string)(await Board())[^1]!["_id"]!;
        // A member may not remove what the lead wrote, and a stranger gets a different answer from
        // a member without the right. The friend then deletes his own sticker, and the lead
        // deletes the friend's text although it is pinned.
        Assert.Equal("insufficient_permissions", await Do(friend, "deleteNotification", own));
        Assert.Equal("no_member", await Do(stranger, "deleteNotification", own));
        Assert.Equal("success", await Do(friend, "deleteNotification", ids[2]));
        Assert.Equal("success", await Do(lead, "deleteNotification", ids[1]));
        Assert.Equal([ids[0], own], (await Board()).Select(entry => (string)entry!["_id"]!));

        async Task<bool> Post(TestClient client, int type, string message) =>
            (bool)(await client.Call("guild", "sendUserNotification", guild, message, type))!;

        async Task<string> Do(TestClient client, string call, params object[] parameters) => (string)(await client.Call("guild", call, parameters))!;

        async Task<JsonArray> Board(bool pinned = false) =>
            (await lead.Call("guild", "getNotificationsForGuild", guild, pinned))!["notifications"]!.AsArray();
    }
}
