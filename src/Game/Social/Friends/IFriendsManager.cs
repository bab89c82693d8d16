namespace Halvorn.Fennic.Social.Friends;

/// <summary>Knows the player's friends.</summary>
public interface IFriendsManager
{
    int CurrentFriendCount { get; }

    /// <summary>With those who are only invited.</summary>
    IReadOnlyList<IFriend> Friends { get; }

    IUserFriendsInfo FriendsInfo { get; }
    IFriendVisitManager Visits { get; }
    IFriendGiftsManager Gifts { get; }
}
