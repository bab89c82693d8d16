using Halvorn.Fennic.Social.Friends.Gifts;
using Halvorn.Fennic.Social.Friends.Invites;
using Halvorn.Fennic.Social.Friends.Messages;
using Halvorn.Fennic.Social.Friends.Visits;

namespace Halvorn.Fennic.Social.Friends;

/// <summary>Knows the player's friends.</summary>
public interface IFriendsManager
{
    IUserFriendsInfo FriendsInfo { get; }
    IFriendInviteManager Invites { get; }
    IFriendVisitManager Visits { get; }
    IFriendMessagesManager Messages { get; }
    IFriendGiftsManager Gifts { get; }

    /// <summary>Those who fill a place, invited ones too.</summary>
    int CurrentFriendCount { get; }

    bool HasFriendSlotsLeft { get; }

    /// <summary>With those who are only invited, and those who were removed and still fill a place. The list changes under the reader.</summary>
    IReadOnlyList<IFriend> Friends { get; }

    /// <summary>Asks the server how the friendships stand. The answer is a <see cref="FriendsChangedMessage"/>.</summary>
    /// <param name="prevent">Only now and then: see <see cref="FriendsService.sendRequests"/>.</param>
    void RefreshRelations(bool prevent);

    /// <summary>Tells the list again to whoever has just begun to listen.</summary>
    void OpenFriendsTab();

    /// <summary>The cards of a pack take the place of the friends window. It comes back once the player has taken them.</summary>
    void ReturnAfterCards();

    /// <summary>The player has taken his cards. If he was among his friends or at the end of a visit before, he is there again.</summary>
    void OnCardsTaken();

    /// <summary>Brings more visitors into the park of the friend who is visited.</summary>
    void DebugSpawnVisitor(int count);
}
