/*
 * Extends the popup for a finished task with a rank display, filled from the first
 * IChangeZazLevelAction among the task's redeem actions when the data arrives.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.ZazLevels;

namespace Halvorn.Fennic.Progress.Tasks.Popups;

/// <summary>Celebrates the rank that a task has brought the zoo.</summary>
public sealed class RedeemZazLevelTaskNotification : RedeemTaskNotification
{
    public SceneObject Rank = null!;
    public Text ZazLevelText = null!, ZazLevelNumber = null!;

    protected override void ProcessData(RedeemTaskNotificationData data)
    {
        base.ProcessData(data);
        var promotion = data.Task.RedeemInfo.Actions.OfType<IChangeZazLevelAction>().FirstOrDefault();
        // Set in both cases, so that a rank shown for an earlier task disappears when this one
        // brings none.
        Rank.ActiveSelf = promotion is not null;
        if (promotion is not { NewZazLevel: var level }) return;
        (ZazLevelText.Content, ZazLevelNumber.Content) = (VOZazLevel.GetNameTranslation(level), $"{level}");
    }
}
