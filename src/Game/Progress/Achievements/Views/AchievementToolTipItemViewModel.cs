/*
 * Draws one level of one task. Both setters call Refresh, which does nothing until the task and a
 * valid level are there, so they may be set in either order.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Achievements.Views;

/// <summary>One level of an achievement with its progress and its rewards, as in "windows/parts/achievement-level".</summary>
public class AchievementToolTipItemViewModel : ViewModelBehavior
{
    public Text Title = null!, ProgressText = null!;
    public ListConfig? ActionConfig;
    public SceneObject CheckIcon = null!;
    public Image? TrophyIcon;

    public AchievementTask? Achievement
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>From 0; none is -1.</summary>
    public int Level
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = -1;

    public virtual void Refresh()
    {
        // With three levels, 0 to 2 are valid. For -1, for 3 or without a task, the view keeps
        // what it showed before.
        if (Achievement is not { } task || Level < 0 || Level >= task.GetMaxLevel()) return;

        // A level is fulfilled if its index is below the number of finished levels: with 2
        // finished, levels 0 and 1 get the check icon. The text reads the first condition, so a
        // level needs at least one.
        var (title, level, fulfilled, icon) = AchievementLevelInfo.Of(task, Level);
        (Title.Content, ProgressText.Content, CheckIcon.ActiveSelf) = (title, level.Conditions[0].GetProgressText(), fulfilled);
        ActionConfig?.ShowRewards(level.Actions);
        TrophyIcon?.ShowIcon(icon);
    }
}
