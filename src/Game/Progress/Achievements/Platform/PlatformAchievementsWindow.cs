/*
 * Loads the percentages from the game service when it opens, pairs them with the active tasks and
 * shows a row for each pair. Closing it leads back to the achievement window.
 */
using Halvorn.Fennic.Progress.Achievements.Views;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Achievements.Platform;

/// <summary>Lists what the <see cref="LocalGameService"/> has been told.</summary>
public sealed class PlatformAchievementsWindow : BaseWindow
{
    public ListConfig Rows = null!;

    /// <summary>The player has come from his trophies.</summary>
    public override void OnClosed()
    {
        base.OnClosed();
        Bus.Publish(new Navigate(this, typeof(AchievementWindow), mode: WindowMode.None));
    }

    protected override void Init()
    {
        base.Init();
        var tasks = Services.GetService<IAchievementManager>().AllActiveAchievements;
        // The join drops an entry without an active task: ids a, b and c with tasks for a and c
        // give two rows. A null answer gives an empty list.
        Services.GetService<IPlatformGameService>().LoadAchievements(known => Rows.Show(
            from entry in known ?? [] join task in tasks on entry.Id equals task.Template.GoogleId select (entry, task),
            static (PlatformAchievementViewModel row, (PlatformAchievement Entry, AchievementTask Task) pair) =>
                row.Show(pair.Task, pair.Entry.PercentCompleted)));
    }
}
