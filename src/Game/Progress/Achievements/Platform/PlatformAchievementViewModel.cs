/*
 * Shows a task's texts beside the percentage that the platform has for it. The window calls Show
 * for each row.
 */
using Halvorn.Core.DataBinding;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit.Amounts;

namespace Halvorn.Fennic.Progress.Achievements.Platform;

/// <summary>A row of the <see cref="PlatformAchievementsWindow"/>.</summary>
public sealed class PlatformAchievementViewModel : Component, IViewModel
{
    public Image Trophy = null!;
    public Text Title = null!, Task = null!;
    public ProgressBar Progress = null!;

    /// <summary>
    /// The texts come from the task and the bar from the platform, so the two can differ. At 60 the
    /// trophy is grey and the bar stands at 60 of 100; from 100 on the trophy has its colours.
    /// </summary>
    public void Show(AchievementTask task, double percent)
    {
        (Title.Content, Task.Content, Trophy.Grey) = (task.CurrentLevelTitle, task.Headline.GetProgressText(), percent < 100);
        Progress.UpdateCurrentAndMaxAmount((float)percent, 100);
    }
}
