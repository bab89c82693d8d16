namespace Halvorn.Fennic.Social.Friends;

/// <summary>Knows how friends have helped each other.</summary>
public interface IFriendVisitManager
{
    /// <summary>So many have helped in the player's park since he was last told.</summary>
    int FriendsHelpedAmount { get; }

    /// <summary>He has been told.</summary>
    void HelpedFriendsAmountSeen();

    /// <summary>The result of a visit comes back if something else has covered it.</summary>
    void ReloadMinigameFinishedNotification();
}
