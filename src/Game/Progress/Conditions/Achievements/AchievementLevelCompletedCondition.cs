/*
 * Follows one achievement, chosen by its template id, and reports how many of its levels are
 * finished. Icon and progress both look the achievement up among the active ones on each call, so
 * nothing is kept here that could grow stale. Two messages prompt a recount.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Progress.Achievements;
using Halvorn.Fennic.Progress.Achievements.Views;
using Halvorn.Fennic.Rules.Achievements;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Conditions.Achievements;

/// <summary>Counts the levels of one achievement that are done. On its last level, all count.</summary>
public class AchievementLevelCompletedCondition : VOTaskCondition
{
    public string AchievementId { get; set; } = "";

    private AchievementTask? Achievement =>
        ServiceLocator.GetService<IAchievementManager>().AllActiveAchievements.FirstOrDefault(active => active.TemplateId == AchievementId);

    public override Sprite? GetIcon() => Achievement?.GetCurrentTaskIcon();

    public override string GetTaskText() => Say("task_achievement_near_completion");

    public override void OnClick() => OpenWindow(nameof(AchievementWindow), WindowMode.None);

    protected override void Init()
    {
        RefreshOn<AchievementLevelNewsMessage>();
        // The list of achievements may be ready only after this condition is, so the count is
        // taken again then.
        RefreshOn<AchievementsInitializedMessage>();
    }

    /// <summary>
    /// An achievement that isn't among the active ones gives 0.
    /// </summary>
    protected override long CalcProgress() =>
        Achievement is { } found ? AchievementLevels.Completed(found.FinishedLevels, found.GetMaxLevel()) : 0;
}
