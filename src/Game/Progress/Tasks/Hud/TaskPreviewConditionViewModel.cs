/*
 * Fills a task card with the caption, icon and progress of one condition. SetPreviewData chooses
 * the form of the numbers and passes the condition to SetData of the base, while ShowProgress
 * writes the values into the card.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Ui.Kit.Effects;

namespace Halvorn.Fennic.Progress.Tasks.Hud;

/// <summary>A condition over the park, as in "tasks/hud-row".</summary>
public sealed class TaskPreviewConditionViewModel : ConditionViewModel
{
    /// <summary>
    /// The largest targets still shown as plain numbers. A target of 150 is shown as a percentage
    /// beside a clock, but as a number without one.
    /// </summary>
    private const int LongestWithClock = 99, Longest = 999;

    /// <summary>Joins it to the next row, which is of the same task.</summary>
    public SceneObject? Connection;

    public Sparkles? FinishedEffect;

    public void SetPreviewData(ICondition? condition, bool showClock, bool showConnection, bool dontShowTimeChallengeBackground = false)
    {
        // Without a condition the comparison with null is false, so no percentage is asked for.
        SetData(
            condition, showClock, handleClick: true, showAsPercentage: condition?.Target > (showClock ? LongestWithClock : Longest),
            dontShowTimeChallengeBackground: dontShowTimeChallengeBackground);
        // Both this and the effect below are optional, and nothing happens if the layout has none.
        Connection?.ActiveSelf = showConnection && condition is not null;
    }

    protected override void ShowProgress(ICondition condition, long done, bool asPercentage)
    {
        var card = Object.Find<TaskCard>()!;
        (card.Title, card.Icon) = (condition.Caption(), IconOf(condition)?.Name ?? "tasks");
        (card.Done, card.Wanted, card.AsPercentage) = ((int)done, (int)condition.Target, asPercentage);
        FinishedEffect?.Playing = condition.Fulfilled;
    }
}
