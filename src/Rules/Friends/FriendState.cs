namespace Halvorn.Fennic.Rules.Friends;

/// <summary>
/// How far a friendship has come. Each of the two has a stand of his own, and <see cref="Friendship.StateOf"/> tells what that makes of it.
/// </summary>
public enum FriendState
{
    Invite = 0,

    /// <summary>The player has asked, and waits for the answer.</summary>
    UserInvited = 1,

    /// <summary>The other one has asked.</summary>
    FriendInvited = 2,

    Accepted = 3,
    Deleted = 4,
}
