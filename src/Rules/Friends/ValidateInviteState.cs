namespace Halvorn.Fennic.Rules.Friends;

/// <summary>What has become of an invitation.</summary>
public enum ValidateInviteState
{
    /// <summary>It has been sent.</summary>
    New = 0,

    Email = 1,

    /// <summary>There is no such player.</summary>
    Unknown = 2,

    User = 3,

    /// <summary>They are friends.</summary>
    Accepted = 4,

    /// <summary>It has been taken back.</summary>
    Deleted = 5,

    /// <summary>One of the two has no place left.</summary>
    Amount = 6,

    /// <summary>The place of a friend who was removed stays taken for a day.</summary>
    Occupied = 7,

    /// <summary>The player wants no invitations.</summary>
    Blocked = 8,

    ConnectionError = 9,

    /// <summary>There is one already.</summary>
    Invite = 10,

    /// <inheritdoc cref="FriendState.UserInvited"/>
    UserInvited = 11,

    /// <inheritdoc cref="FriendState.FriendInvited"/>
    FriendInvited = 12,

    /// <summary>The player can't have friends yet.</summary>
    Friendfeature = 13,
}
