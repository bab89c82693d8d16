/*
 * Keeps a row of buttons in step with the started tasks that are timed. Messages about tasks lead
 * to Refresh, which reads the task manager anew and gives each button its task. A click on a
 * button comes back to OnShowChallenge, which opens a popup about that challenge.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Tasks.Commands;
using Halvorn.Fennic.Progress.Tasks.Popups;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Tasks.Hud;

/// <summary>Has a button over the park for each challenge that is under way.</summary>
public sealed class ChallengeButtons : ViewModelBehavior
{
    public ListConfig ButtonList = null!;

    /// <summary>
    /// ChallengeButton calls this by its name as a string, so renaming it here alone would break
    /// the click.
    /// </summary>
    [Operation]
    public void OnShowChallenge(ITask task)
    {
        List<NotificationButton> buttons = [new(Loca.Get("button_can_do_it"), null, NotificationButtonType.Positive)];
        // Without a time limit there is nothing to extend, and the popup has just the button that
        // closes the matter.
        if (task.SecondsLeft is not null)
        {
            var moreTime = new ExtendTimeRequest(task);
            buttons.Add(new(Loca.Get("button_buy_time"), _ => moreTime.Offer()));
        }
        Bus.Show(new ShowPopupMessage(this, typeof(ChallengeNotification), buttons, new ChallengeNotificationData(task)));
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<TaskAcceptedMessage>(OnTaskChanged);
        ListenTo<TaskRedeemedMessage>(OnTaskChanged);
        ListenTo<TaskFailedMessage>(OnTaskChanged);
        ListenTo<TasksReceivedMessage>(_ => Refresh());
        Refresh();
    }

    private void OnTaskChanged(TaskMessage message)
    {
        // An untimed task has no button here, so its changes cannot alter the row.
        if (message.Task.IsTimed) Refresh();
    }

    private void Refresh() => ButtonList.Show(
        Services.GetService<ITaskManager>().GetStartedTasks().Where(static task => task.IsTimed),
        static (ChallengeButton button, ITask task) => button.Task = task);
}
