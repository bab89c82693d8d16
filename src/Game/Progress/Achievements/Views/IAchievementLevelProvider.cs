namespace Halvorn.Fennic.Progress.Achievements.Views;

/// <summary>A view that stands for one level of an achievement.</summary>
public interface IAchievementLevelProvider
{
    AchievementLevelInfo? AchievementLevelInfo { get; }
}
