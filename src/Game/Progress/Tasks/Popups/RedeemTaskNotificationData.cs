namespace Halvorn.Fennic.Progress.Tasks.Popups;

/// <summary>A task that is done.</summary>
public sealed class RedeemTaskNotificationData(ITask task) : TaskNotificationData(task, "popup_finished_task_title");
