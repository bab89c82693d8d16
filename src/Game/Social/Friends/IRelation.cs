using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Friends;

namespace Halvorn.Fennic.Social.Friends;

/// <summary>A friendship or an invitation between two players. It is always asked about the other one of the two.</summary>
public interface IRelation
{
    /// <summary>The calls and commands about friends name it.</summary>
    MongoId Id { get; }

    IReadOnlyList<VORelationInfo> Friends { get; }

    /// <summary>The experience of the friendship itself.</summary>
    int Xp { get; set; }

    EpochTime Created { get; }

    /// <summary>When the place of a friend who was removed is free again; none unless he was.</summary>
    EpochTime? FreeAt { get; }

    FriendState GetCurrentState(MongoId friendId);

    /// <summary>The player has helped that friend today.</summary>
    bool HelpedFriend(MongoId friendId);

    /// <summary>That friend has helped the player today.</summary>
    bool FriendHelped(MongoId friendId);

    /// <summary>When he did so last.</summary>
    EpochTime? FriendHelpedDate(MongoId friendId);

    /// <summary>The player's own part of it.</summary>
    VORelationInfo OwnEntry(MongoId friendId);
}
