/*
 * Turns the general task card into that of a challenge by overriding three steps of the base
 * class. Show runs the base version first, which also calls ShowRewards here, and then fills the
 * combined bar.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Progress.Tasks.Views;

/// <summary>The card of a challenge: one bar for all its conditions, and its best rewards apart from the others.</summary>
public sealed class ChallengeViewModel : TaskViewModel
{
    public ProgressBar? ProgressBar;
    public Text? ProgressRightLabel;
    public ListConfig? FeaturedActionsConfig;

    protected override void Show(ITask task)
    {
        base.Show(task);
        var open = !task.MayFulfill();
        ProgressBar?.Object.ActiveSelf = open;
        // Each condition is clamped to its own target, so a surplus in one can't hide a gap in
        // another: 7 of 5 and 1 of 5 give 6 of 10, not 8.
        ProgressBar?.UpdateCurrentAndMaxAmount(
            task.Conditions.Sum(static condition => Math.Clamp(condition.Progress, 0, condition.Target)),
            task.Conditions.Sum(static condition => condition.Target));
        ProgressRightLabel?.Object.ActiveSelf = open;
        ProgressRightLabel?.Content = Loca.Get($"challenge_{task.TaskTemplateId}_progress_text");
    }

    protected override void ShowRewards(ITask task)
    {
        // A lookup gives an empty sequence for a missing key, so neither list needs a null check.
        var rewards = task.RedeemInfo.Actions.OfType<IVisualizableAction>().ToLookup(static reward => reward.Featured);
        ActionConfig?.ShowRewards(rewards[FeaturedType.None]);
        FeaturedActionsConfig?.Object.ActiveSelf = rewards.Contains(FeaturedType.Featured);
        FeaturedActionsConfig?.ShowRewards(rewards[FeaturedType.Featured]);
    }

    protected override void ShowCountdown(Countdown label, long? seconds)
    {
        base.ShowCountdown(label, seconds);
        // The base has just hidden the label at zero, so it is shown again here; null, without a
        // clock, stays hidden.
        if (seconds == 0) (label.Object.ActiveSelf, label.Left) = (true, Loca.Get("challenge_time_over"));
    }
}
