using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Progress.Achievements.Platform;

namespace Halvorn.Fennic.Progress.Achievements.Views;

/// <summary>Shows the windows and the popup of achievements for their pictures.</summary>
internal sealed class AchievementScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(AchievementWindow)),
        new(typeof(PlatformAchievementsWindow)),
        Popup<AchievementUnlockedNotification>(static () => new AchievementUnlockedNotificationData(Sample(), 0), "btn_collect_reward"),
    ];

    /// <summary>One that the player has come far with.</summary>
    private static AchievementTask Sample() =>
        ServiceLocator.GetService<IAchievementManager>().AllActiveAchievements.MaxBy(static task => task.FinishedLevels)!;
}
