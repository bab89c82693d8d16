/*
 * Takes the level out of its config and fills two texts and two reward cells from it.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Progress.Achievements.Views;

/// <summary>Shows the title of a level, what it asks for, and its first two rewards.</summary>
public class UserAchievmentToolTip : BaseToolTipView<UserAchievmentToolTipConfig>
{
    public Text AchievementTitle = null!, Task = null!;
    public ActionViewModel RewardAction = null!, RewardAction2 = null!;

    protected override void SetData(UserAchievmentToolTipConfig data)
    {
        var (title, level, _, _) = data.AchievementLevelInfo;
        // Like rewards are merged and hidden ones left out before the first two are picked. With a
        // single reward left, the second cell gets null.
        var rewards = level.Actions.AsRewards();
        (AchievementTitle.Content, Task.Content) = (title, level.Conditions[0].GetProgressText());
        (RewardAction.Action, RewardAction2.Action) = (rewards.ElementAtOrDefault(0), rewards.ElementAtOrDefault(1));
    }
}
