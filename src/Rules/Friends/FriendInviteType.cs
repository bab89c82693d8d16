namespace Halvorn.Fennic.Rules.Friends;

/// <summary>By what an invited player is named. The names are those of the messages.</summary>
public enum FriendInviteType
{
    username = 0,
    id = 1,
    support_id = 2,
}
