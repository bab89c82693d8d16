using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Social.Friends.Gifts;

namespace Halvorn.Fennic.Social.Friends;

/// <summary>What friends have done, as it stands each minute.</summary>
public sealed class GetFriendNewsResponse
{
    public List<PointsToFetch> Points { get; set; } = [];

    /// <summary>So many ask for the player's friendship.</summary>
    public int CurrentInvites { get; set; }

    /// <summary>Players who wrote something that he hasn't read.</summary>
    public List<MongoId> FriendsWithMessages { get; set; } = [];

    /// <summary>All that he hasn't taken yet.</summary>
    public List<VOFriendGiftList> ReceivedGifts { get; set; } = [];

    /// <summary>When any of this has last changed.</summary>
    public EpochTime LastUpdate { get; set; } = new(0L);
}
