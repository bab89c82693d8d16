namespace Halvorn.Fennic.Social.Friends;

/// <summary>A place for a friend.</summary>
/// <param name="State">What there is in it.</param>
/// <param name="Friend">None in one that is open or closed.</param>
public sealed record FriendSlot(FriendSlotState State, IFriend? Friend);
