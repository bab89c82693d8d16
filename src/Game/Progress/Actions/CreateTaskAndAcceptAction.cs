using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Tasks.Popups;
using Halvorn.Fennic.Progress.ZazLevels;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Gives the player a task without asking, and tells him of it.</summary>
public class CreateTaskAndAcceptAction : CreateTaskAction
{
    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams)
    {
        base.Execute(globalActionParams);
        var task = Created!;
        TaskDialogues.Play(task.AcceptInfo.DialogueId, flags => Show(task, flags));
        // The deed that has set this off may not have counted itself yet. On the server it has, and both need the same start counts.
        ServiceLocator.GetService<IBatchManager>().LazyBatch.Afterwards(() =>
        {
            Tasks.AcceptTask(task);
            Tasks.SetTaskRead(task);
        });
    }

    private void Show(ITask task, PopupFlag flags)
    {
        // Who has been quick needn't be told any more what he is to do. He may even have his reward.
        if (task.IsFinishable || !Tasks.GetTasks().Contains(task)) return;
        if (task.TaskType == TaskType.ZazLevel && ServiceLocator.GetService<IZazLevelManager>() is { } ranks)
        {
            ranks.ShowWindow(enqueued: true);
            return;
        }
        List<NotificationButton> buttons = [new(Loca.Get("alert_button_ok"), null, NotificationButtonType.Positive)];
        if (task.IsGenerated) buttons.Add(new(Loca.Get("decline_task"), null));
        Bus.Show(new ShowPopupMessage(
            this, typeof(AcceptTaskNotification), buttons, new AcceptTaskNotificationData(task) { AdditionalFlags = flags }));
    }
}
