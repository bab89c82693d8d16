using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Social.Friends;

namespace Halvorn.Fennic.Progress.Conditions.Friends;

/// <summary>Counts the player's friends, and those who have yet to answer his invitation.</summary>
public class FriendsInvitedCondition : FriendsInListCondition
{
    public override string GetTaskText() => Say("task_invited_friends_text");

    protected override bool Counts(IFriend friend) =>
        friend.Relation.GetCurrentState(friend.Id) is FriendState.UserInvited or FriendState.Accepted;
}
