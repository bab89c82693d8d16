using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Tasks.Popups;
using Halvorn.Fennic.Rules.Tasks;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>
/// Gives the player a task and a promotion to work for, and shows the window and the popups of tasks with them for their pictures.
/// </summary>
internal sealed class TaskScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(TaskWindow)),
        Popup<AcceptTaskNotification>(static () => new AcceptTaskNotificationData(First(TaskType.Task)), "alert_button_ok", "decline_task"),
        Popup<RedeemTaskNotification>(static () => new RedeemTaskNotificationData(Done(TaskType.Task)), "alert_button_great"),
        Popup<RedeemZazLevelTaskNotification>(static () => new RedeemTaskNotificationData(Done(TaskType.ZazLevel)), "alert_button_great"),
        Popup<FailedTaskNotification>(static () => new FailedTaskNotificationData(First(TaskType.Task)), "alert_button_pity"),
        Popup<ChallengeNotification>(static () => new ChallengeNotificationData(Running()), "button_can_do_it", "button_buy_time"),
    ];

    private static ITaskManager Tasks => ServiceLocator.GetService<ITaskManager>();

    public override IEnumerator InitializeWindows() => Accept();

    public override IEnumerator InitializeNotifications() => Accept();

    private static ITask First(TaskType type) => Tasks.GetTasks().First(task => task.TaskType == type);

    /// <summary>One that nobody has given to the player: the popup of a real one closes as long as it isn't done.</summary>
    private static Task Done(TaskType type)
    {
        var template = Tasks.TaskTemplates.First(template => template.TaskType == type);
        var task = new Task { TaskTemplateId = template.Id, TaskType = type, Conditions = template.ReadConditions(), Read = true };
        task.Adopt(template);
        return task;
    }

    private static Task Running()
    {
        var task = Done(TaskType.Challenge);
        (task.State, task.ChallengeExpirationTime) = (TaskState.Started, EpochTime.FromDelta(7200));
        return task;
    }

    private static IEnumerator Accept()
    {
        foreach (var id in (string[])["quest_16_breeding", "quest_105_mayor"])
            if (Tasks.GetTaskByTemplateId(id) is null) Do(new CreateTaskAndAcceptAction { task_template_id = id });
        return SendCommands();
    }
}
