using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Avatars;
using Halvorn.Fennic.Rules.Friends;

namespace Halvorn.Fennic.Social.Friends;

/// <summary>Another player who is a friend, or may become one.</summary>
public interface IFriend
{
    MongoId Id { get; }
    string? Note { get; set; }

    /// <summary>As he has written it: no text for marks.</summary>
    string Name { get; }

    int Level { get; }
    long Xp { get; }

    /// <summary>How much land he has bought.</summary>
    int FriendExtensions { get; }

    int DistinctAnimals { get; }
    int Level10AnimalCount { get; }
    int AnimalBabyCount { get; }
    int UserAchievementCount { get; set; }
    int ZazLevel { get; }
    FriendState State { get; }
    string AvatarId { get; }

    /// <summary>Names the friendship to the server.</summary>
    MongoId InviteId { get; }

    /// <summary>How good friends they are.</summary>
    int FriendLevel { get; }

    long CurrentFriendLevelXp { get; }
    IRelation Relation { get; }
    VOAvatar Avatar { get; }

    /// <summary>Where a level of the friendship begins.</summary>
    int GetXpForLevel(int level);
}
