namespace Halvorn.Fennic.Progress.Achievements;

/// <summary>Follows the player's achievements, and finishes each level as soon as it is reached.</summary>
public interface IAchievementManager
{
    /// <summary>One for each template, in their order, once the first park is there.</summary>
    IReadOnlyList<AchievementTask> AllActiveAchievements { get; }

    IReadOnlyList<VOAchievement> AchievementTemplates { get; }

    /// <summary>Those with at least one finished level.</summary>
    List<IUserAchievementProgress> GetFinishedAchievements();
}
