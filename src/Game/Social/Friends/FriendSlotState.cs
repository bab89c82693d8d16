namespace Halvorn.Fennic.Social.Friends;

/// <summary>What there is in a <see cref="FriendSlot"/>.</summary>
public enum FriendSlotState
{
    Filled = 0,
    Open = 1,

    /// <summary>It can be bought.</summary>
    Closed = 2,

    /// <summary>The place of a friend who was removed stays taken for a day.</summary>
    Deleted = 3,
}
