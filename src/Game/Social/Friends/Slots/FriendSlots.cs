using Halvorn.Fennic.Rules.Friends;

namespace Halvorn.Fennic.Social.Friends.Slots;

/// <summary>Lays out the places for friends.</summary>
public static class FriendSlots
{
    public static FriendSlot Closed { get; } = new(FriendSlotState.Closed, null);

    private static FriendSlot Open { get; } = new(FriendSlotState.Open, null);

    /// <summary>Those of friends, then the free ones. What is left of the last page is closed, and that is always one at least.</summary>
    /// <param name="friends">In the order in which they are shown.</param>
    /// <param name="most">How many the player may have.</param>
    /// <param name="perPage">How many places are seen at once.</param>
    public static IReadOnlyList<FriendSlot> Arrange(IReadOnlyList<IFriend> friends, int most, int perPage)
    {
        var free = Friendship.FreePlaces(friends.Select(static friend => friend.State), most);
        List<FriendSlot> slots = [.. friends.Select(PlaceOf), .. Enumerable.Repeat(Open, free)];
        if (slots.Count % perPage == 0) slots.Add(Closed);
        return slots;
    }

    private static FriendSlot PlaceOf(IFriend friend) =>
        friend.State != FriendState.Deleted ? new(FriendSlotState.Filled, friend)
        : friend.Relation.FreeAt?.isPast() == true ? Open
        : new(FriendSlotState.Deleted, friend);
}
