using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Progress.Tasks.Commands;
using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Tasks;

// The end of challenges, and of the tasks of a week.
public partial class TaskManager
{
    /// <summary>The time is looked at once a second, and read about as often.</summary>
    private const int LastSeconds = 3;

    private static IPushNotificationsManager? Notes => ServiceLocator.GetService<IPushNotificationsManager>();

    public void ResetTaskPushNotification(ITask task)
    {
        // What is only offered comes again another time.
        if (task is not { State: TaskState.Started, ChallengeExpirationTime: { } end }) return;
        if (Notes is not { } notes || !notes.MaySendNotifications()) return;
        if (notes.GetTemplatesById("push_notification_task_expired") is not [var words, ..]) return;
        var (title, text) = (Loca.Get(words.TitleKey), Loca.Get(words.TextKey, "taskName", task.Name));
        notes.SendNotification(new(title, text, end.DateTime, PushNotificationType.TaskExpired, task.Id) { LargeIconName = words.Icon });
    }

    private IEnumerator WatchTheTime()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            if (!activated || !tasks.Exists(IsEnding)) continue;
            foreach (var task in tasks.FindAll(IsEnding))
            {
                // What was done in time is not lost because its popup still waits to be closed while the machine sleeps or the game breaks off.
                if (task.IsFinishable) RedeemTask(task);
                else if (task is { IsTimed: true, IsExpired: true } && instances.IsOwn) Fail(task);
            }
        }

        static bool IsEnding(Task task) =>
            task is { State: TaskState.Started, SecondsToEnd: <= LastSeconds } or { IsTimed: true, IsFinishable: true };
    }

    /// <summary>What was done in time might be over by the time that the player is back to close its popup.</summary>
    private void RedeemBeforeLeaving() => tasks.FindAll(static task => task.IsTimed || task.SecondsToEnd is not null).ForEach(RedeemTask);

    private void Fail(Task task)
    {
        Bus.Show(new ShowPopupMessage(this, GetFailedNotification(task)));
        failedIds.Add($"{task.TaskTemplateId}");
        new TaskFailedCommand(task, this).Execute();
        previews.UpdatePreviews();
    }
}
