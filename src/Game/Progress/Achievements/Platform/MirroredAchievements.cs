using Halvorn.Fennic.Progress.Conditions;

namespace Halvorn.Fennic.Progress.Achievements.Platform;

/// <summary>The achievements that the platform knows too, followed while the player is signed in there.</summary>
/// <param name="achievements">Has all of them.</param>
/// <param name="onProgress">Hears of each step of one that is followed.</param>
public sealed class MirroredAchievements(IAchievementManager achievements, Action<AchievementTask, ICondition> onProgress)
{
    public IReadOnlyList<AchievementTask> Active { get; private set; } = [];

    /// <summary>Those with a finished level, as of the fetch.</summary>
    public IReadOnlyList<VOAchievement> Finished { get; private set; } = [];

    /// <param name="log">Is told what has been found.</param>
    public void Fetch(Action<string> log)
    {
        Release();
        log("Get Achievements");
        Active = [.. achievements.AllActiveAchievements.Where(static task => IsMirrored(task.Template))];
        Finished =
        [
            .. from entry in achievements.GetFinishedAchievements()
               from template in achievements.AchievementTemplates
               where template.Id == entry.Id && IsMirrored(template)
               select template,
        ];
        log($"Found {Active.Count} Active Achievements flagged for Google Play");
        log($"Found {Finished.Count} Finished Achievements flagged for Google Play");
        foreach (var task in Active) task.OnConditionProgressChange += onProgress;
    }

    public void Release()
    {
        foreach (var task in Active) task.OnConditionProgressChange -= onProgress;
        (Active, Finished) = ([], []);
    }

    private static bool IsMirrored(VOAchievement template) => !string.IsNullOrEmpty(template.GoogleId);
}
