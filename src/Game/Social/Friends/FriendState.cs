namespace Halvorn.Fennic.Social.Friends;

/// <summary>How far a friendship has come.</summary>
public enum FriendState
{
    Invite = 0,
    UserInvited = 1,
    FriendInvited = 2,
    Accepted = 3,
    Deleted = 4,
}
