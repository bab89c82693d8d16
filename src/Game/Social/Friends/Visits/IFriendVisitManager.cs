namespace Halvorn.Fennic.Social.Friends.Visits;

/// <summary>Brings the player to his friends, and knows how they have helped each other.</summary>
public interface IFriendVisitManager
{
    /// <summary>Begins a visit, or tells the player why not: friends are helped once a day.</summary>
    void VisitFriend(IFriend friend);

    /// <summary>The result of a visit comes back if something else has covered it.</summary>
    void ReloadMinigameFinishedNotification();

    /// <summary>None unless the player is on a visit.</summary>
    IFriendsUiSubject? GetVisitingFriend();

    /// <summary>So many have helped in the player's park since he was last told.</summary>
    int FriendsHelpedAmount { get; }

    /// <summary>He has been told.</summary>
    void HelpedFriendsAmountSeen();
}
