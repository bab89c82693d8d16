using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Progress.Achievements.Platform;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Conditions.Levels;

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

    private static AchievementTask Sample()
    {
        var level = new VOAchievementLevel
        {
            Conditions = [new LevelReachedCondition { Target = 10 }], Actions = [new GrantXpAction { Amount = 30 }],
        };
        return new(new() { Id = "ach_level", AchievementLevels = [level] }, finishedLevels: 1);
    }
}
