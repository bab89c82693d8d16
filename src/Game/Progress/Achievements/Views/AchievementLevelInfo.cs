namespace Halvorn.Fennic.Progress.Achievements.Views;

/// <summary>One level of an achievement, as its trophy tells of it.</summary>
public sealed record AchievementLevelInfo(string AchievementLevelTitle, VOAchievementLevel AchievementLevel, bool Fulfilled, string Icon)
{
    /// <summary>There are so many kinds of trophy; later levels have the finest.</summary>
    private const int Trophies = 5;

    public static AchievementLevelInfo Of(AchievementTask task, int level) =>
        new(task.GetTitleForAchievmentLevel(level), task.Template.AchievementLevels[level], level < task.FinishedLevels, IconOf(level));

    public static string IconOf(int level) => $"achievement_level_{Math.Min(level, Trophies - 1)}";
}
