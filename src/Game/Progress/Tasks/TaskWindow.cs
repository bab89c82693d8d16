/*
 * Shows the player's running and redeemed tasks as a list of cards with one of them large beside
 * it. Fill does the main work: it takes the tasks from Listed, puts them on cards, jumps to the
 * wanted one and selects it. It runs at the start, when the window gets a new action and on each
 * message that changes tasks, mostly with the current selection, so that this survives. Clicks and
 * page changes only go through Select.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Progress.SeasonPass;
using Halvorn.Fennic.Progress.Tasks.Commands;
using Halvorn.Fennic.Progress.Tasks.Views;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>Lists the tasks that the player has and had, the newest first, and shows one of them large.</summary>
public sealed class TaskWindow : BaseWindow<TaskWindowAction>
{
    public SwipeListConfig TaskListConfig = null!;
    public TaskViewModel SelectedTask = null!;
    public HintViewModel Hint = null!;
    public SceneObject Empty = null!;

    private SwipeListContentProvider<TaskViewModel, ITask>? list;
    private int page;

    [Operation]
    public void OnTaskClicked(ITask task) => Select(task);

    [Operation]
    public void OnTaskBuyTime(ITask task)
    {
        if (task.SecondsLeft > 0) new ExtendTimeRequest(task).Offer();
    }

    protected override void Init()
    {
        base.Init();
        Hint.Config = new("task_window_hint", Loca.Get("task_window_hint"));
        Hint.Refresh();
        Fill(WindowAction?.SelectedTask);
        TaskListConfig.PagesChanged += OnPageChanged;
        // A click on a condition may lead to something in the park.
        ListenTo<FocusMessage>(_ => OnCloseClicked());
        // Popups come over this window too.
        ListenTo<TaskAcceptedMessage>(message => Fill(message.Task));
        ListenTo<TaskRedeemedMessage>(_ => Fill(SelectedTask.Task));
        ListenTo<TaskFailedMessage>(_ => Fill(SelectedTask.Task));
        // Staff work while it is open.
        ListenTo<TaskConditionFulfilledMessage>(_ => Fill(SelectedTask.Task));
        // The season's next week may begin.
        ListenTo<SeasonPassTaskReceivedMessage>(_ => Fill(SelectedTask.Task));
    }

    /// <summary>Who has seen on the button that a reward waits gets it here.</summary>
    protected override void LateInit()
    {
        base.LateInit();
        // This comes after Init, so the window already listens when a reward popup closes and its
        // task is redeemed.
        Services.GetService<ITaskManager>().FetchRewards();
    }

    protected override void DeInit()
    {
        base.DeInit();
        TaskListConfig.PagesChanged -= OnPageChanged;
    }

    protected override void OnWindowActionChanged() => Fill(WindowAction?.SelectedTask);

    private void Fill(ITask? wanted)
    {
        var tasks = Listed();
        Empty.ActiveSelf = tasks is [];
        list = TaskListConfig.Show(tasks, (TaskViewModel card, ITask task) =>
        {
            card.Task = task;
            // Cards filled here are compared with the selection so far; Select marks them all
            // again at the end of Fill.
            Mark(card);
        }, static card => card.Task = null);
        // If the wanted task is missing or filtered out, the first running one outside the season
        // pass is taken, then simply the first, and null if the list is empty.
        var shown = list.JumpToItem(task => task == wanted)
            ?? list.JumpToItem(static task => task is { TaskType: not TaskType.Seasonpass, State: not TaskState.Redeemed })
            ?? tasks.FirstOrDefault();
        page = list.CurrentPageIndex;
        Select(shown);
    }

    private List<ITask> Listed()
    {
        var manager = Services.GetService<ITaskManager>();
        // Put together from old to new and then reversed. Redeemed A and B with started C, S and
        // D, where S is of the season pass, make A, B, C, D, S and are shown as S, D, C, B, A.
        // Without filters the last comparison is null, which is not false, so all pass.
        return
        [
            .. manager.GetRedeemedTasks()
                .Concat(manager.GetTasks().Where(static task => task is { TaskType: TaskType.Seasonpass, State: TaskState.Redeemed }))
                .Concat(manager.GetStartedTasks().OrderBy(static task => task.TaskType == TaskType.Seasonpass))
                .Reverse()
                .Where(task => WindowAction?.TaskTypeFilters?.Contains(task.TaskType) != false),
        ];
    }

    private void OnPageChanged()
    {
        // The event may come without a new page; the player's choice on the current page must then
        // stay.
        if (list is null || list.CurrentPageIndex == page) return;
        page = list.CurrentPageIndex;
        Select(list.GetSubset(page).FirstOrDefault());
    }

    private void Select(ITask? task)
    {
        SelectedTask.Task = task;
        list?.GetComponents().ForEach(Mark);
    }

    private void Mark(TaskViewModel card) => card.Object.Find<Card>()!.Chosen = card.Task == SelectedTask.Task;
}
