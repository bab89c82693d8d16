/*
 * Holds a friend's profile as the server sends it, along with the relation between him and the
 * player. State, InviteId and the friendship level aren't stored but worked out from Relation at
 * each reading, so a change there shows at once.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Avatars;
using Halvorn.Fennic.Rules.Friends;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Friends;

/// <inheritdoc cref="IFriend"/>
public sealed class VOFriend : IFriend
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = "";

    public string? Note { get; set; }

    [JsonProperty("login")]
    public string Name { get; set; } = "";

    public string AvatarId { get; set; } = "";

    [JsonProperty("current_level")]
    public int Level { get; set; }

    /// <summary>
    /// The friend's own experience in the game; that of the friendship is in Relation.Xp.
    /// </summary>
    [JsonProperty("current_xp")]
    public long Xp { get; set; }

    [JsonProperty("extension_count")]
    public int FriendExtensions { get; set; }

    public int DistinctAnimals { get; set; }

    public int UserAchievementCount { get; set; }

    [JsonProperty("animal_babies")]
    public int AnimalBabyCount { get; set; }

    [JsonProperty("level_10_animals")]
    public int Level10AnimalCount { get; set; }

    public int ZazLevel { get; set; }

    public VORelation Relation { get; set; } = new();
    public VOAvatar Avatar { get; set; } = new();

    /// <summary>
    /// Callers that hold an IFriend see the relation through its interface, while the concrete
    /// property stays settable for deserialization.
    /// </summary>
    IRelation IFriend.Relation => Relation;

    /// <summary>
    /// Relation needs the entries of both players for this; with the empty default it throws.
    /// </summary>
    public FriendState State => Relation.GetCurrentState(Id);
    public MongoId InviteId => Relation.Id;
    public int FriendLevel => Friendship.LevelOf(Relation.Xp);
    public long CurrentFriendLevelXp => Relation.Xp;

    public int GetXpForLevel(int level) => Friendship.XpOf(level);
}
