namespace Halvorn.Fennic.Progress.Achievements.Platform;

/// <summary>Mirrors achievements onto the game service of the player's platform.</summary>
public interface IMobilePlatformManager
{
    /// <summary>The service has been set up for this player.</summary>
    bool SuccessfullyInitialized { get; }

    void ForceAuthenticate();

    /// <summary>The server has heard that this one has moved on.</summary>
    void ProgressResponseReceived(AchievementTask task);

    /// <summary>Opens the platform's own list, and signs the player in first if need be.</summary>
    void ShowAchievementsUI();
}
