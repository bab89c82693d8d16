using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Friends;

/// <summary>Counts how often the player helps a friend.</summary>
public class FriendHelpedCondition : StatisticChangedCondition
{
    protected override string StatisticField => StatisticTypes.TYPE_FRIENDS_HELPED;
    protected override string IconName => "icon_achievement_hearts_expert";

    public override string GetTaskText() => Say("task_help_friends_text");

    public override void OnClick() => OpenFriends();
}
