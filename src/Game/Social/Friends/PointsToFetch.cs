using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Social.Friends;

/// <summary>Friend points that the server holds for the player in one friendship.</summary>
public sealed class PointsToFetch
{
    public MongoId InviteId { get; set; } = "";

    /// <summary>For what the friend did in the player's park.</summary>
    public int Received { get; set; }

    /// <summary>For what the player did in the friend's.</summary>
    public int Collected { get; set; }
}
