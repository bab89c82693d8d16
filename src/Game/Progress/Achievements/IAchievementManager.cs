namespace Halvorn.Fennic.Progress.Achievements;

/// <summary>Follows the player's achievements.</summary>
public interface IAchievementManager
{
    /// <summary>One for each template, in their order.</summary>
    IReadOnlyList<AchievementTask> AllActiveAchievements { get; }
}
