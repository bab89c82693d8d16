using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Social.Friends;

/// <summary>Another player who is a friend, or may become one.</summary>
public interface IFriend
{
    MongoId Id { get; }
    FriendState State { get; }
    IRelation Relation { get; }
}
