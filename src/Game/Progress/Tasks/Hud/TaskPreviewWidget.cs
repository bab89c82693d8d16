/*
 * Lists the open conditions of the followed tasks of this park, one row for each. Messages about
 * tasks, and a switch of park, lead to Refresh, which builds lines anew and shows them. A
 * condition that has just been fulfilled is treated differently: its row stays for a moment before
 * the refresh takes it away. The lines kept from the last refresh tell whether a condition has a
 * row.
 */
using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.ZazLevels;
using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Progress.Tasks.Hud;

/// <summary>Lists over the park what is still to do for the tasks that the player follows.</summary>
public sealed class TaskPreviewWidget : ViewModelBehavior
{
    /// <summary>How long a row stays when it is done.</summary>
    private const float FarewellTime = 1.2f;

    /// <summary>These are listed elsewhere.</summary>
    private static readonly TaskType[] IgnoredTypes = [TaskType.PremiumAccount, TaskType.Seasonpass, TaskType.ZazLevel];

    public ListConfig ConditionList = null!;
    public SceneObject ZazLevelButton = null!;

    /// <summary>
    /// What was listed at the last refresh, so it can still hold conditions that have been
    /// fulfilled since.
    /// </summary>
    private List<Line> lines = [];

    [Operation]
    public void ShowZazLevel() => Services.GetService<IZazLevelManager>().ShowWindow();

    protected override void Init()
    {
        base.Init();
        ZazLevelButton.ActiveSelf = ServiceLocator.HasService<IZazLevelManager>();
        ListenTo<TasksReceivedMessage>(_ => Refresh());
        ListenTo<TaskFollowingChangedMessage>(_ => Refresh());
        ListenTo<TaskAcceptedMessage>(_ => Refresh());
        ListenTo<TaskFailedMessage>(_ => Refresh());
        ListenTo<ParkSwitchedMessage>(_ => Refresh());
        ListenTo<TaskConditionFulfilledMessage>(message =>
        {
            // A condition without a row has nothing to bid farewell to, so no routine is started
            // for it.
            if (IsListed(message.ChangedCondition)) StartRoutine(RefreshAfterFarewell());
        });
        // What was done can be undone: an animal is sold again.
        ListenTo<TaskProgressChangedMessage>(message =>
        {
            // This brings back the row of a condition that is open again. If it still has one, no
            // refresh is needed, which also spares one on every step of ordinary progress.
            if (message.Task.Follow && !message.ChangedCondition.Fulfilled && !IsListed(message.ChangedCondition)) Refresh();
        });
        Refresh();
    }

    private bool IsListed(ICondition condition) => lines.Exists(line => line.Condition == condition);

    /// <summary>
    /// Another message may refresh the list during the wait and remove the row sooner. The refresh
    /// at the end does no harm then, since it reads the current state.
    /// </summary>
    private IEnumerator RefreshAfterFarewell()
    {
        yield return Wait.Seconds(FarewellTime);
        Refresh();
    }

    private void Refresh()
    {
        // Timed tasks come first, as true sorts above false when descending, and the sort is
        // stable, so within both groups the reversed order of the manager remains. GoesOn is true
        // for all but the last open condition of a task: three open ones give true, true, false,
        // so the connection does not reach into the next task. A task with no open condition
        // yields no row.
        lines =
        [
            .. from task in Services.GetService<ITaskManager>().GetTasksForThisPark().Reverse()
               where task is { State: TaskState.Started, Follow: true } && !IgnoredTypes.Contains(task.TaskType)
               orderby task.IsTimed descending
               let open = task.Conditions.Where(static condition => !condition.Fulfilled).ToList()
               from condition in open
               select new Line(condition, task.IsTimed, GoesOn: condition != open[^1]),
        ];
        // Without a task, the buttons beside them stand at the edge.
        ConditionList.Object.ActiveSelf = lines.Count > 0;
        ConditionList.Show(lines, static (TaskPreviewConditionViewModel row, Line line) =>
            row.SetPreviewData(line.Condition, line.IsTimed, line.GoesOn));
    }

    private sealed record Line(ICondition Condition, bool IsTimed, bool GoesOn);
}
