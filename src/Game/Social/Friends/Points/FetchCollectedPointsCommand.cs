using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Social.Friends.Points;

/// <summary>Fetches what the player has earned by helping a friend. He had it as soon as he was done.</summary>
public sealed class FetchCollectedPointsCommand(MongoId inviteId, int amount) : FriendPointsCommand(inviteId, amount)
{
    public override string CommandName => "fetchCollectedPoints";
}
