using Halvorn.Fennic.Progress.Tasks.Views;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Tasks.Popups;

/// <summary>The base of the popups that show the card of one task.</summary>
public abstract class TaskNotification<T> : AbstractNotification<T> where T : TaskNotificationData
{
    public TaskViewModel TaskView = null!;

    protected override void ProcessData(T data) => TaskView.Task = data.Task;
}
