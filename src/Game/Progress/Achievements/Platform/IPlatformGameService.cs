namespace Halvorn.Fennic.Progress.Achievements.Platform;

/// <summary>The game service of a platform. Its answers come on the main thread, at once or later.</summary>
public interface IPlatformGameService
{
    bool Authenticated => User is not null;

    /// <summary>Who is signed in, if anybody.</summary>
    PlatformUser? User { get; }

    /// <param name="interactive">The player may be asked.</param>
    /// <param name="done">Is told how it has ended.</param>
    void SignIn(bool interactive, Action<SignInStatus> done);

    void LoadAchievements(Action<IReadOnlyList<PlatformAchievement>?> done);

    void ReportProgress(string id, double percent);

    void ShowAchievementsUI();
}
