using Halvorn.Fennic.Social.Friends.Gifts;

namespace Halvorn.Fennic.Social.Friends;

/// <summary>What the player's record says about friends.</summary>
public interface IUserFriendsInfo
{
    /// <summary>How many he may have.</summary>
    int MaxFriendSlots { get; set; }

    /// <summary>Gifts of which he has yet to choose one.</summary>
    List<VOFriendGiftSelection> PendingFriendGifts { get; }
}
