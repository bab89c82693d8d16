using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>Shows a level that is still to come for its picture.</summary>
internal sealed class LevelScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
        [Popup<LevelUpNotification>(Preview, "alert_button_ok") with { Place = 19 }];

    private static LevelUpNotificationData Preview()
    {
        var levels = ServiceLocator.GetService<IUserLevelProvider>();
        var level = levels.GetLevelTemplateByLevel(10)!;
        return new() { NewLevel = level, Preview = true, MissingXP = level.NeededXp - levels.Level!.Xp };
    }
}
