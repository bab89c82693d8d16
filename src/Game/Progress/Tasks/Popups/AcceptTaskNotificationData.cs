namespace Halvorn.Fennic.Progress.Tasks.Popups;

/// <summary>A task that is offered.</summary>
public sealed class AcceptTaskNotificationData(ITask task) : TaskNotificationData(task, "popup_accept_task_title");
