using Halvorn.Fennic.Rules.Friends;

namespace Halvorn.Fennic.Social.Friends;

/// <summary>Friends come first, then who wants to be one, then who has yet to answer; the oldest friendships lead.</summary>
public sealed class FriendComparer : IComparer<IFriend>
{
    private static readonly FriendState[] Order = [FriendState.Accepted, FriendState.FriendInvited, FriendState.UserInvited];

    public int Compare(IFriend? x, IFriend? y)
    {
        if (x is null || y is null) return (y is null).CompareTo(x is null);
        return x.State == y.State ? x.Relation.Created.ToLong().CompareTo(y.Relation.Created.ToLong())
            : RankOf(x.State).CompareTo(RankOf(y.State));
    }

    private static int RankOf(FriendState state) => Array.IndexOf(Order, state) is >= 0 and var rank ? rank : Order.Length;
}
