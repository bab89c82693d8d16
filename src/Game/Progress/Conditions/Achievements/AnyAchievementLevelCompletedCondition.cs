/*
 * Counts unlock messages in a field of its own, since it asks no manager for a total.
 */
using Halvorn.Fennic.Progress.Achievements;
using Halvorn.Fennic.Progress.Achievements.Views;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Conditions.Achievements;

/// <summary>Counts the levels of achievements that are reached.</summary>
public class AnyAchievementLevelCompletedCondition : VOTaskCondition
{
    /// <summary>
    /// Starts at 0 with each new object and only grows, by one for each message that counts.
    /// </summary>
    private int reached;

    public override string GetTaskText() => Say("task_achievement_near_completion");

    public override void OnClick() => OpenWindow(nameof(AchievementWindow), WindowMode.None);

    protected override void Init() => ListenTo<AchievementLevelNewsMessage>(message =>
    {
        if (message is { Type: AchievementLevelNewsMessage.NewsType.Unlocked, GoogleOnly: false }) Progress = ++reached;
    });

    /// <summary>
    /// Gives back the same number that the listener has set, so a recalculation doesn't lose it.
    /// </summary>
    protected override long CalcProgress() => reached;
}
