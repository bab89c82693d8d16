/*
 * Extends TestClient with calls about friends, so that tests can invite, befriend and compare
 * friendships in one line. Most of them go through Friends, which fetches the player's list from
 * the server anew, so a result reflects the state at the time of the call.
 */
using System.Text.Json.Nodes;
using Halvorn.Fennic.Rules.Friends;

namespace Halvorn.Tests.Server.Friends;

/// <summary>What players ask the server about friends.</summary>
internal static class FriendCalls
{
    extension(TestClient player)
    {
        public async Task<string> Invite(TestClient other) =>
            (string)(await player.Call("friends", "createInvite", (await other.User())["support_id"], "support_id"))!["state"]!;

        /// <returns>The id of the friendship.</returns>
        public async Task<string> Befriend(TestClient other)
        {
            // The other player has to accept, and finds the new invitation as the last entry of
            // the own list.
            await player.Invite(other);
            var id = (string)(await other.Friends()).Last()!["relation"]!["_id"]!;
            await other.Call("friends", "acceptInvite", id);
            return id;
        }

        /// <summary>How all of them stand, as the player sees it.</summary>
        public async Task<string> Friendships() => string.Join(' ', (await player.Friends()).Select(friend =>
        {
            // Splits the two sides of a relation: true holds the friend's, false the player's own.
            // StateOf takes the own side first, and Single throws unless there is one of each.
            var sides = friend!["relation"]!["friends"]!.AsArray().ToLookup(
                side => (string)side!["user_id"]! == (string)friend["_id"]!,
                side => Enum.Parse<FriendState>((string)side!["state"]!, ignoreCase: true));
            return Friendship.StateOf(sides[false].Single(), sides[true].Single());
        }));

        // Throws unless the player has exactly one entry in the list.
        public async Task<string> OnlyFriendship() => (string)(await player.Friends()).Single()!["relation"]!["_id"]!;

        // News about friends arrives with the answer to a park update, so asking for it sends that
        // command.
        public async Task<JsonNode> News() => (await player.Do("updateParkSimulation"))!["friend_news"]!;

        private async Task<JsonArray> Friends() => (await player.Call("friends", "getFriends", 12, 0))!["data"]!.AsArray();
    }
}
