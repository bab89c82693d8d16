using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Tasks.Popups;
using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Ui.Kit.FadingTexts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Popups.Previews;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Tasks;

// What the player is told of his tasks.
public partial class TaskManager : IPopupPreviewHandler
{
    private const float ProgressTime = 1.5f, DoneTime = 5, FadingTime = 0.5f;

    /// <summary>Somebody has spoken of them, or is going to.</summary>
    private readonly HashSet<ITask> announced = [];

    /// <summary>Those of them that still wait for it. Their popups follow.</summary>
    private readonly HashSet<ITask> unspoken = [];

    public NotificationConfig CreateAcceptTaskNotification(ITask task)
    {
        List<NotificationButton> buttons = [new(Loca.Get("accept_task"), _ => AcceptTask(task), NotificationButtonType.Positive)];
        if (task.IsGenerated && task.TaskType != TaskType.PremiumAccount)
            buttons.Add(new(Loca.Get("decline_task"), _ => DeclineTask(task), NotificationButtonType.Negative));
        // It comes because the player has asked for it.
        return new(
            typeof(AcceptTaskNotification), buttons, new AcceptTaskNotificationData(task) { AdditionalFlags = PopupFlag.NotDefaultInputMode });
    }

    /// <summary>The task is redeemed when the popup closes.</summary>
    public void ShowRedeemNotification(ITask task)
    {
        if (unspoken.Contains(task)) return;
        if (!announced.Add(task))
        {
            HandOut(task, PopupFlag.Default);
            return;
        }
        unspoken.Add(task);
        TaskDialogues.Play(task.RedeemInfo.DialogueId, flags =>
        {
            // It may be paid by now.
            if (unspoken.Remove(task)) HandOut(task, flags);
        });
    }

    public void FetchRewards(TaskType? type = null)
    {
        foreach (var task in tasks.FindAll(task => task.IsFinishable && !unspoken.Contains(task) && (type is null || task.TaskType == type)))
            HandOut(task, PopupFlag.NotDefaultInputMode);
    }

    public NotificationConfig GetFailedNotification(ITask task) =>
        new(typeof(FailedTaskNotification), [new(Loca.Get("alert_button_pity"), null)], new FailedTaskNotificationData(task));

    /// <summary>Those of the day go first: challenges wait until they are taken up, and the row has room for a few only.</summary>
    public IEnumerable<IPopupPreview> GetPreviews() =>
        from task in tasks
        where task.State == TaskState.Active
        orderby task.IsTimed
        select new VOPopupPreview(
            task.Provider.PreviewPortrait, CreateAcceptTaskNotification(task), ShowEffect: true,
            task.IsTimed ? task.ChallengeExpirationTime : null);

    public void ShowTaskPopup(UnlockTask? task)
    {
        if (task is { Running: true } && GetTaskByTemplateId(task.TemplateId) is { } running)
        {
            Tell("item_unlock_required_title", Loca.Get("item_unlock_required_text", "task", running.Name),
                new(Loca.Get("alert_button_open_quest"), _ => Open(running)));
        }
        else if (task?.Condition is IParkCondition park)
        {
            Tell("visit_region_required_title", task.Condition.GetTaskText(), new(Loca.Get("alert_button_visit_region"), _ => Bus.Publish(
                new SwitchToOwnParkMessage(this, windowDelay: 2, windowType: typeof(TaskWindow), parkTemplateId: park.ParkId))));
        }
        else Tell("item_unlock_required_title", Loca.Get("item_unlock_required_later_text"), null);

        void Tell(string title, string text, NotificationButton? button) => Bus.Show(
            new ShowTextMessage(this, text, Loca.Get(title), Icons.ATTENTION, button is null ? null : [button]));
    }

    /// <summary>The window has no card for a task that is only offered.</summary>
    private void Open(ITask task)
    {
        if (task.State == TaskState.Active) Bus.Show(new ShowPopupMessage(this, CreateAcceptTaskNotification(task)));
        else Bus.Publish(new Navigate(this, typeof(TaskWindow), windowAction: new TaskWindowAction(task, null)));
    }

    private void HandOut(ITask task, PopupFlag flags) => Bus.Show(new ShowPopupMessage(
        this, task.TaskType == TaskType.ZazLevel ? typeof(RedeemZazLevelTaskNotification) : typeof(RedeemTaskNotification),
        [new(Loca.Get("alert_button_great"), null)],
        new RedeemTaskNotificationData(task) { OnClose = _ => RedeemTask(task), AdditionalFlags = flags }));

    private void ShowProgress(ICondition condition)
    {
        if (condition.Progress >= condition.Target)
        {
            Bus.Publish(new ShowFadingTextMessage(
                this, typeof(FadingTextCheckmark), condition.GetProgressText(), DoneTime, FadingTime, FadingTextSortLayer.Ingame,
                "icon_bestaetigen"));
        }
        // A start count is news to the condition, but not to the player.
        else if (condition is { Progress: > 0 } and ITaskCondition { ShowFadingText: true })
            Bus.Publish(new ShowFadingTextMessage(this, condition.GetProgressText(), ProgressTime, FadingTime, FadingTextSortLayer.Ingame));
    }
}
