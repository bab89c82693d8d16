/*
 * Holds one friendship with an entry for each side, and answers who has helped, how the two stand
 * and when a removed friend's place is free. The methods take the friend's id: the entry with that
 * id is his, the other is the player's.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Friends;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Friends;

/// <inheritdoc cref="IRelation"/>
public sealed class VORelation : IRelation
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = "";

    /// <summary>One entry for each of the two.</summary>
    public List<VORelationInfo> Friends { get; set; } = [];

    public int Xp { get; set; }
    public EpochTime Created { get; set; } = new(0L);
    public EpochTime? Deleted { get; set; }

    IReadOnlyList<VORelationInfo> IRelation.Friends => Friends;
    /// <summary>
    /// Null while nobody is removed. The sum is in seconds: removed at 1000 with a wait of 500
    /// would give 1500.
    /// </summary>
    public EpochTime? FreeAt => Deleted is null ? null : new(Deleted.ToLong() + Friendship.SecondsUntilFree);

    /// <summary>
    /// The order matters: the player's state goes first, the friend's second.
    /// </summary>
    public FriendState GetCurrentState(MongoId friendId) => Friendship.StateOf(OwnEntry(friendId).State, EntryOf(friendId).State);

    public bool HelpedFriend(MongoId friendId) => OwnEntry(friendId).HasHelpedToday;

    public bool FriendHelped(MongoId friendId) => EntryOf(friendId).HasHelpedToday;

    public EpochTime? FriendHelpedDate(MongoId friendId) => EntryOf(friendId).JobDoneDate;

    /// <summary>
    /// Passing the player's own id would return the friend's entry. First throws if no entry fits.
    /// </summary>
    public VORelationInfo OwnEntry(MongoId friendId) => Friends.First(entry => entry.UserId != friendId);

    private VORelationInfo EntryOf(MongoId friendId) => Friends.First(entry => entry.UserId == friendId);
}
