using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Progress.Tasks.Popups;

/// <summary>A task whose time has run out.</summary>
public sealed class FailedTaskNotificationData : TaskNotificationData
{
    public FailedTaskNotificationData(ITask task) : base(task, "popup_failed_task_title") =>
        Content = Loca.Get("popup_failed_task_text", "taskname", task.Name);
}
