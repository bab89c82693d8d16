using Halvorn.Fennic.Games.Minigames;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Social.Friends;

namespace Halvorn.Fennic.Progress.Conditions.Friends;

/// <summary>Counts how often one little game is played to its end in a friend's park.</summary>
public class MinigameFinishedCondition : StatisticChangedCondition
{
    public MinigameType GameType { get; set; }

    public override bool IsSupported => FindService<IFriendsManager>() is not null;

    protected override string StatisticField => Counters.MinigameFinished($"{GameType}");
    protected override string IconName => "icon_friends";

    public override string GetTaskText() => Say(Key("task_minigame_finished", GameType, "text"));

    public override void OnClick() => OpenFriends();
}
