using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Tasks.Popups;

/// <summary>A task that is done.</summary>
public sealed class RedeemTaskNotificationData(ITask task) : TaskNotificationData(task, "popup_finished_task_title")
{
    /// <summary>Who has been quick needn't be told any more what he is to do.</summary>
    public override bool TakesPlaceOf(INotificationData other) => other is AcceptTaskNotificationData offer && offer.Task == Task;
}
