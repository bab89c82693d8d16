using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Progress.Tasks.Popups;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>Shows the window and the popups of tasks for their pictures, with tasks that the player doesn't get.</summary>
internal sealed class TaskScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(TaskWindow)),
        Popup<AcceptTaskNotification>(() => new AcceptTaskNotificationData(Sample(TaskType.Task)), "accept_task", "decline_task"),
        Popup<RedeemTaskNotification>(() => new RedeemTaskNotificationData(Sample(TaskType.Task)), "alert_button_great"),
        Popup<RedeemZazLevelTaskNotification>(() => new RedeemTaskNotificationData(Sample(TaskType.ZazLevel)), "alert_button_great"),
        Popup<FailedTaskNotification>(() => new FailedTaskNotificationData(Sample(TaskType.Challenge)), "alert_button_pity"),
        Popup<ChallengeNotification>(
            () => new ChallengeNotificationData(Sample(TaskType.Challenge)), "button_can_do_it", "button_buy_time"),
    ];

    /// <summary>It counts as read, so that the server hears nothing of it.</summary>
    private static Task Sample(TaskType type)
    {
        var template = ServiceLocator.GetService<ITaskManager>().TaskTemplates.First(template => template.TaskType == type);
        var task = new Task { TaskTemplateId = template.Id, TaskType = type, Conditions = template.ReadConditions(), Read = true };
        task.Adopt(template);
        return task;
    }
}
