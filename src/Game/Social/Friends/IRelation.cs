using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Social.Friends;

/// <summary>A friendship or an invitation between two players.</summary>
public interface IRelation
{
    /// <summary>As the player sees it who is not this one.</summary>
    FriendState GetCurrentState(MongoId friendId);
}
