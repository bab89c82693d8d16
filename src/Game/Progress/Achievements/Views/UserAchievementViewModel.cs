/*
 * Draws a whole achievement: the texts and progress of its headline condition, and below them a
 * trophy for each level. Setting the task triggers it, and null empties the row.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Progress.Achievements.Views;

/// <summary>An achievement in the list: what its next level asks for, and a trophy for each level.</summary>
public class UserAchievementViewModel : ViewModelBehavior
{
    public Text? Title, Task;
    public SceneObject OccupiedState = null!;
    public ConditionViewModel? ConditionProgress;
    public ListConfig AchievementLevelsList = null!;

    public AchievementTask? Achievement
    {
        get;
        set
        {
            // There is no check for an equal value: a task changes in place, so setting the same
            // one again must still redraw it.
            field = value;
            Refresh();
        }
    }

    public virtual void Refresh()
    {
        OccupiedState.ActiveSelf = Achievement is not null;
        // The old texts stay in an empty row; only the occupied state is switched off.
        if (Achievement is not { } task) return;

        Title?.Content = task.CurrentLevelTitle;
        Task?.Content = task.Headline.Caption();
        // Once the task is fulfilled, its condition no longer takes clicks.
        ConditionProgress?.SetData(task.Headline, displayAsFinished: task.Fulfilled, handleClick: !task.Fulfilled);
        // With three levels and one finished, trophy 0 is lit and trophies 1 and 2 are not.
        AchievementLevelsList.Show(
            Enumerable.Range(0, task.GetMaxLevel()),
            (AchievementTrophyViewModel trophy, int level) => trophy.AchievementLevelInfo = AchievementLevelInfo.Of(task, level));
    }
}
