using Halvorn.Engine.Layout;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Tasks.Popups;

/// <summary>Thanks for a task that is done. Before it closes, the rewards fly off one by one.</summary>
public class RedeemTaskNotification : TaskNotification<RedeemTaskNotificationData>
{
    private bool closing;

    /// <summary>The player may have undone it while this popup waited for its turn. It comes again when he has made up for that.</summary>
    private bool IsUndone => Data.Task.State == TaskState.Failed || Data.Task.State == TaskState.Started && !Data.Task.StaysFinishable();

    [Operation]
    public override void Close()
    {
        if (closing || !IsOpen) return;
        closing = true;
        if (IsUndone) base.Close();
        else StartRoutine(ActionViewModel.FlyOff(TaskView.Actions, base.Close));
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
}
