/*
 * Gathers points, invitations, unread letters and presents from the player's relations into one
 * answer, after Tidy and PassBy have run. TimeOf hashes that content and compares it with the
 * digest kept in ToldNews: the same news keeps its old time, changed news gets a later one.
 */
using System.Text.Json;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Server.Features.Neighbours;
using Halvorn.Fennic.Server.Features.Users;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Friends;

/// <summary>Tells a player each minute what his friends have done.</summary>
internal sealed class FriendNews(Acquaintances acquaintances, NeighbourLife neighbours) : IFeature
{
    [Refresh("friend_news")]
    public object Tell(Player player)
    {
        // Comes first, so that relations that are over are off his list before the rest is read.
        acquaintances.Tidy(player);
        neighbours.PassBy(player);
        var relations = acquaintances.Of(player);
        var friends = acquaintances.FriendsOf(player).ToList();
        var points = relations.Select(relation => (relation.Id, Own: relation.Of(player))).Where(entry => entry.Own.Received + entry.Own.Collected > 0)
            .Select(entry => new { InviteId = entry.Id, entry.Own.Received, entry.Own.Collected });
        var invites = relations.Count(relation => relation.StateFor(player) == FriendState.FriendInvited);
        var writers = friends.Where(relation => relation.Of(player).Unread).Select(relation => relation.OtherThan(player).UserId);
        var gifts = relations.Where(relation => relation.Of(player).Gifts.Count > 0).Select(relation => new
        {
            InviteId = relation.Id, UserName = player.Other(relation.OtherThan(player).UserId).Read<Account>().Name,
            ProductIds = relation.Of(player).Gifts, UserProductIds = Array.Empty<string>(),
        });
        // The digest leaves out LastUpdate, which follows from it, and takes in the number of
        // friends, so a new friend moves the time although the answer has no field for that
        // number.
        return new
        {
            Points = points, CurrentInvites = invites, FriendsWithMessages = writers, ReceivedGifts = gifts,
            LastUpdate = TimeOf(player, Wire.Element(new { points, invites, writers, gifts, friends = friends.Count })),
        };
    }

    /// <summary>The game reads only what is newer than the last that it has read, and times have whole seconds.</summary>
    private static DateTimeOffset TimeOf(Player player, JsonElement news)
    {
        var told = player.Read<ToldNews>();
        if (told.Digest == ObjectId.Of(news.GetRawText())) return told.Time;
        told = player.Get<ToldNews>();
        told.Digest = ObjectId.Of(news.GetRawText());
        // Has to be later than the last time told. If that was 12:00:05 and it is still 12:00:05,
        // the answer is 12:00:06.
        return told.Time = player.Now > told.Time ? player.Now : told.Time.AddSeconds(1);
    }

    [Document("ToldFriendNews")]
    internal sealed class ToldNews
    {
        public string Digest { get; set; } = "";
        public DateTimeOffset Time { get; set; }
    }
}
