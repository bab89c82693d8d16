/*
 * Follows one player's dealings with the computer's neighbours, from the first invitation to
 * months of friendship. The test moves the clock by hand and then asks for the news, from which it
 * reads invitations, letters and points. The steps build on each other: friends must be unlocked
 * before anybody invites, and Tilda must have accepted before her relation's id can be used for
 * letters.
 */
using System.Text.Json.Nodes;
using Halvorn.Fennic.Server.Features.Neighbours;
using Halvorn.Fennic.Server.Features.Unlocking;
using Halvorn.Tests.Server.Friends;

namespace Halvorn.Tests.Server.Neighbours;

/// <summary>Who plays alone has company.</summary>
public sealed class NeighbourLifeTests : TestServer
{
    protected override bool Neighbours => true;

    [Fact]
    public async Task Neighbours_ask_answer_write_and_help_but_never_too_much()
    {
        var player = await Play();
        // Nobody may ask for friendship while the feature is still locked.
        Assert.Equal(0, (int)(await player.News())["current_invites"]!);
        await Change(player, self => self.Get<Unlocked>().Features.Add("friends"));
        Assert.Equal(2, (int)(await player.News())["current_invites"]!);

        await player.Call("friends", "createInvite", Neighbourhood.IdOf("Tilda"), "id");
        // Her answer is not immediate; it is there once 61 seconds have passed.
        Assert.Contains("UserInvited", await player.Friendships());
        Time.Advance(61);
        Assert.Equal([Neighbourhood.IdOf("Tilda")], Writers(await player.News()));
        var tilda = (await player.Call("friends", "getFriends", 12, 0))!["data"]!.AsArray().Single(friend => (string)friend!["login"]! == "Tilda")!;
        // Letters belong to the relation and not to the neighbour, so this id must be set before
        // Letters is called.
        var id = (string)tilda["relation"]!["_id"]!;
        Assert.Equal((42, 9), ((int)tilda["current_level"]!, (int)tilda["zaz_level"]!));
        Assert.InRange((int)tilda["user_achievement_count"]!, 40, 200);
        Assert.Equal("I started with one fennec, too.", Assert.Single(await Letters()));
        await player.Call("friends", "sendMessage", id, "So did I!");
        Assert.Empty(Writers(await player.News()));
        Time.Advance(61);
        Assert.Single(Writers(await player.News()));
        // Her greeting, the player's reply and her answer to it.
        Assert.Equal(3, (await Letters()).Count);

        // A long absence must not pile up gifts: a hundred days in one step bring at most one
        // point and one more letter.
        Time.Advance(TimeSpan.FromDays(100).TotalSeconds);
        var news = await player.News();
        Assert.InRange(news["points"]!.AsArray().Sum(points => (int)points!["received"]!), 0, 1);
        Assert.InRange((await Letters()).Count, 3, 4);
        for (var day = 0; day < 20; day++)
        {
            Time.Advance(TimeSpan.FromDays(1).TotalSeconds);
            news = await player.News();
        }
        // Twenty daily looks bring at least 4 points, and at most the one from before plus one a
        // day, 21.
        Assert.InRange(news["points"]!.AsArray().Sum(points => (int)points!["received"]!), 4, 21);
        Assert.InRange((int)news["current_invites"]!, 3, 5);

        async Task<List<string>> Letters() =>
            [.. (await player.Call("friends", "getMessages", id))!.AsArray().Select(letter => (string)letter!["message"]!)];
    }

    private static IEnumerable<string> Writers(JsonNode news) => news["friends_with_messages"]!.AsArray().Select(id => (string)id!);
}
