using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Social.Friends.Points;

/// <summary>Fetches all points of a friendship, whoever has earned them.</summary>
public sealed class FetchFriendPointsCommand(MongoId inviteId, int amount) : FriendPointsCommand(inviteId, amount)
{
    public override string CommandName => "fetchFriendPoints";
}
