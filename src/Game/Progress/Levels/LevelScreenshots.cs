/*
 * Opens the level-up popup as a preview, with no rewards given.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>Shows a level that is still to come for its picture.</summary>
internal sealed class LevelScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
        [Popup<LevelUpNotification>(Preview, "alert_button_ok")];

    private static LevelUpNotificationData Preview()
    {
        var levels = ServiceLocator.GetService<IUserLevelProvider>();
        // Never below level 10: a player at level 4 gets 10, one at 12 gets 13. Somebody must be
        // logged in, and that level must exist.
        var level = levels.GetLevelTemplateByLevel(Math.Max(10, levels.Level!.Level + 1))!;
        return new() { NewLevel = level, Preview = true, MissingXP = level.NeededXp - levels.Level.Xp };
    }
}
