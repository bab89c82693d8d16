using System.Text.Json.Nodes;
using Halvorn.Fennic.Rules.Friends;

namespace Halvorn.Tests.Server.Friends;

/// <summary>Two people on one server, and a third who is curious.</summary>
public sealed class FriendshipTests : TestServer
{
    [Fact]
    public async Task Two_players_find_each_other_write_help_and_part()
    {
        var (anna, ben, carla) = (await Play("anna"), await Play("ben"), await Play("carla"));
        var number = (string)(await ben.User())["support_id"]!;
        Assert.Equal(("new", "userinvited"), (await Invite(anna, number.ToLowerInvariant()), await StateOf(anna)));
        Assert.Equal("friendinvited", await StateOf(ben));
        Assert.Equal(1, (int)(await News(ben))["current_invites"]!);
        var id = (string)(await Friends(ben)).Single()!["relation"]!["_id"]!;

        Assert.False((bool)(await carla.Call("friends", "acceptInvite", id))!["success"]!);
        Assert.True((bool)(await ben.Call("friends", "acceptInvite", id))!["success"]!);
        Assert.Equal(("accepted", "accepted"), (await StateOf(anna), await StateOf(ben)));

        Assert.Equal(1, (int)(await anna.Call("friends", "sendMessage", id, "Привет <b>Ben</b>!\u202e\u0007"))!);
        Assert.Equal(7, (int)(await anna.Call("friends", "sendMessage", id, "Привет <b>Ben</b>!"))!);
        Assert.Equal(2, (int)(await carla.Call("friends", "sendMessage", id, "Me too!"))!);
        Assert.Single((await News(ben))["friends_with_messages"]!.AsArray());
        Assert.Empty((await carla.Call("friends", "getMessages", id))!.AsArray());
        Assert.Equal("Привет <b>Ben</b>!", (string)(await ben.Call("friends", "getMessages", id))![0]!["message"]!);
        Assert.Empty((await News(ben))["friends_with_messages"]!.AsArray());
    }

    private static async Task<string> Invite(TestClient player, string number) =>
        (string)(await player.Call("friends", "createInvite", number, "support_id"))!["state"]!;

    private static async Task<JsonArray> Friends(TestClient player) => (await player.Call("friends", "getFriends", 12, 0))!["data"]!.AsArray();

    private static async Task<string> StateOf(TestClient player)
    {
        var friend = (await Friends(player)).Single()!;
        var sides = friend["relation"]!["friends"]!.AsArray().ToLookup(
            side => (string)side!["user_id"]! == (string)friend["_id"]!, side => Enum.Parse<FriendState>((string)side!["state"]!, ignoreCase: true));
        return $"{Friendship.StateOf(sides[false].Single(), sides[true].Single())}".ToLowerInvariant();
    }

    private static async Task<JsonNode> News(TestClient player) => (await player.Do("updateParkSimulation"))!["friend_news"]!;
}
