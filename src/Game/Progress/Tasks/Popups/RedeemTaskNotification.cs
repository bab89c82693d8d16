using System.Collections;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Tasks.Popups;

/// <summary>Thanks for a task that is done. Before it closes, the rewards fly off one by one.</summary>
public class RedeemTaskNotification : TaskNotification<RedeemTaskNotificationData>, IKeepsOrder
{
    private const float BetweenRewards = 0.2f, AfterRewards = 0.25f;

    private bool closing;

    /// <summary>The player may have undone it while this popup waited for its turn. It comes again when he has made up for that.</summary>
    private bool IsUndone => Data.Task is { State: TaskState.Failed } or { State: TaskState.Started, IsFinishable: false };

    [Operation]
    public override void Close()
    {
        if (closing || !IsOpen) return;
        closing = true;
        if (IsUndone) base.Close();
        else StartRoutine(HandOver());
    }

    protected override void ProcessData(RedeemTaskNotificationData data)
    {
        base.ProcessData(data);
        closing = false;
    }

    protected override void LateInit()
    {
        base.LateInit();
        if (IsUndone) Close();
    }

    private IEnumerator HandOver()
    {
        foreach (var cell in TaskView.Actions.ToList())
            if (cell.Action?.PlayExecuteEffect(WorldGUIUtils.Element2UIPosition(cell.Icon)) == true)
                yield return Wait.Seconds(BetweenRewards);
        yield return Wait.Seconds(AfterRewards);
        base.Close();
    }
}
