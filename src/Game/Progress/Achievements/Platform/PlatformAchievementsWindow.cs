using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Achievements.Platform;

/// <summary>Lists what the <see cref="LocalGameService"/> has been told.</summary>
public sealed class PlatformAchievementsWindow : BaseWindow
{
    public ListConfig Rows = null!;

    protected override void Init()
    {
        base.Init();
        var tasks = Services.GetService<IAchievementManager>().AllActiveAchievements;
        Services.GetService<IPlatformGameService>().LoadAchievements(known => Rows.Show(
            (known ?? []).Join(tasks, static entry => entry.Id, static task => task.Template.GoogleId, static (entry, task) => (entry, task)),
            static (PlatformAchievementViewModel row, (PlatformAchievement Entry, AchievementTask Task) pair) =>
                row.Show(pair.Task, pair.Entry.PercentCompleted)));
    }
}
