using Halvorn.Core.Service;
using Halvorn.Fennic.Progress.Achievements;

namespace Halvorn.Fennic.Progress.Conditions.Achievements;

/// <summary>When it is registered, some achievement has come a share of the way to its next level.</summary>
public class AchievementNearCompletionCondition : VOCondition
{
    public float PercentDone { get; set; }

    public override string GetTaskText() => Say("task_achievement_near_completion");

    protected override void Init() { }

    protected override long CalcProgress() => ServiceLocator.GetService<IAchievementManager>().AllActiveAchievements
        .Any(active => active.GetConditions() is [var first, ..] && (float)first.Progress / first.Target * 100 >= PercentDone) == true
        ? 1 : 0;
}
