using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Neighbours;

namespace Halvorn.Fennic.Server.Features.Friends;

/// <summary>Keeps who knows whom. Whatever concerns two players finds them here, and a relation of others is none.</summary>
internal sealed class Acquaintances(GameConstants constants, Townsfolk townsfolk) : IFeature
{
    /// <summary>Whom the server has made up knows as many people as there are.</summary>
    [UserRecord("max_friends")]
    public int PlacesOf(Player player) =>
        townsfolk.IsMadeUp(player.Id) ? int.MaxValue : (int)constants["friend_places"] + player.Read<FriendList>().PlacesBought;

    public bool HasPlace(Player player) =>
        Friendship.FreePlaces(Of(player).Select(relation => relation.StateFor(player)), PlacesOf(player)) > 0;

    /// <summary>His friends, invitations of both kinds, and those who were removed and still take a place.</summary>
    public IReadOnlyList<Relation> Of(Player player) =>
        [.. All(player).Where(relation => player.FindOther(relation.OtherThan(player).UserId) is not null)];

    public IEnumerable<Relation> FriendsOf(Player player) => Of(player).Where(relation => relation.StateFor(player) == FriendState.Accepted);

    public Relation? Find(Player player, string relationId) => All(player).FirstOrDefault(relation => relation.Id == relationId);

    public Relation? Between(Player player, string other) => All(player).FirstOrDefault(relation => relation.OtherThan(player).UserId == other);

    /// <summary>The player asks somebody whom he doesn't know.</summary>
    public Relation Begin(Player player, Player other)
    {
        var id = ObjectId.New();
        var relation = player.Documents.Add(id, new Relation
        {
            Id = id, Created = player.Now,
            Sides = [new() { UserId = player.Id, State = FriendState.Accepted }, new() { UserId = other.Id, State = FriendState.Invite }],
        });
        foreach (var one in new[] { player, other }) one.Get<FriendList>().Relations.Add(id);
        return relation;
    }

    /// <summary>
    /// The one who asked keeps his place taken for a day, and so do both who were friends; somebody who was asked owes nothing.
    /// </summary>
    public void End(Player player, Relation relation)
    {
        relation.Of(player).State = FriendState.Deleted;
        relation.Deleted ??= player.Now;
        if (relation.Accepted is null && player.FindOther(relation.Sides[1].UserId) is { } asked)
            asked.Get<FriendList>().Relations.Remove(relation.Id);
    }

    /// <summary>Forgets the relations that are over.</summary>
    public void Tidy(Player player)
    {
        var left = All(player).Select(relation => relation.Id).ToHashSet();
        if (player.Read<FriendList>().Relations.Where(id => !left.Contains(id)).ToList() is not { Count: > 0 } over) return;
        player.Get<FriendList>().Relations.RemoveAll(over.Contains);
        foreach (var id in over) player.Documents.RemoveAllOf(id);
    }

    /// <summary>His friends see him no longer. What he and they have written goes at once.</summary>
    [ClosingAccount]
    public void Leave(Player player)
    {
        foreach (var relation in All(player))
        {
            End(player, relation);
            player.Documents.Remove<Conversation>(relation.Id);
        }
    }

    /// <summary>Those with players who have left as well: whoever was helping one of them has helped him.</summary>
    private static IEnumerable<Relation> All(Player player) => player.Read<FriendList>().Relations
        .Select(id => player.Documents.Find<Relation>(id)).OfType<Relation>()
        .Where(relation => !(player.Now >= relation.Deleted?.AddSeconds(Friendship.SecondsUntilFree))).ToList();
}
