/*
 * Follows the statistic of help given to friends, and sends the player to his friends on a click.
 */
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Social.Friends;

namespace Halvorn.Fennic.Progress.Conditions.Friends;

/// <summary>Counts how often the player helps a friend.</summary>
public class FriendHelpedCondition : StatisticChangedCondition
{
    /// <summary>
    /// Without a friends manager the condition reports itself as unsupported.
    /// </summary>
    public override bool IsSupported => FindService<IFriendsManager>() is not null;

    protected override string StatisticField => StatisticTypes.TYPE_FRIENDS_HELPED;
    protected override string IconName => "icon_achievement_hearts_expert";

    public override string GetTaskText() => Say("task_help_friends_text");

    public override void OnClick() => OpenFriends();
}
