/*
 * Counts the entries of the friend list that Counts accepts, taken afresh from the whole list, so
 * a friend who leaves lowers the result.
 */
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Social.Friends;

namespace Halvorn.Fennic.Progress.Conditions.Friends;

/// <summary>Counts the player's friends.</summary>
public class FriendsInListCondition : VOTaskCondition
{
    public override bool IsSupported => FindService<IFriendsManager>() is not null;

    protected override string IconName => "icon_friends";

    public override string GetTaskText() => Say("task_have_friends_text");

    public override void OnClick() => OpenFriends();

    /// <summary>
    /// CalcProgress asks this for each friend; a derived condition overrides it to let other states
    /// count.
    /// </summary>
    protected virtual bool Counts(IFriend friend) => friend.State == FriendState.Accepted;

    protected override void Init() => RefreshOn<FriendsChangedMessage>();

    /// <summary>
    /// Without a friends manager the count is 0.
    /// </summary>
    protected override long CalcProgress() => FindService<IFriendsManager>()?.Friends.Count(Counts) ?? 0;
}
