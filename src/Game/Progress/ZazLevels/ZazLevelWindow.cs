/*
 * Rebuilds all its content in Refresh, once in Init and again whenever a task is accepted or
 * redeemed. The ranks come from the rewards of tasks of type ZazLevel, not from the rank manager:
 * templates give the ladder, started and redeemed tasks the current rung.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Tasks.Views;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.ZazLevels;

/// <summary>Shows the ladder of the zoo's ranks, with the task for the next one or when that will come.</summary>
public class ZazLevelWindow : BaseWindow
{
    public Text ZoolevelText = null!, NextZazLevelTaskInfoText = null!;
    public SceneObject NextZazLevelTaskInfoRoot = null!;
    public SwipeListConfig ZazLevelList = null!;
    public TaskViewModel Task = null!;

    protected override void Init()
    {
        base.Init();
        Refresh();
        ListenTo<TaskAcceptedMessage>(_ => Refresh());
        ListenTo<TaskRedeemedMessage>(_ => Refresh());
        // A click on a condition may lead to something in the park.
        ListenTo<FocusMessage>(_ => OnCloseClicked());
    }

    private static int? RankOf(VORedeemTaskInfo? rewards) => rewards?.Actions.OfType<IChangeZazLevelAction>().FirstOrDefault()?.NewZazLevel;

    private static bool IsForRank(ITask task) => task.TaskType == TaskType.ZazLevel;

    private void Refresh()
    {
        var tasks = Services.GetService<ITaskManager>();
        // Rewards without a rank give null, which OfType drops; sorting makes the last entry the
        // highest.
        var ladder = tasks.TaskTemplates.Where(static template => template.TaskType == TaskType.ZazLevel)
            .Select(static template => RankOf(template.RedeemInfo)).OfType<int>().Order().ToList();
        // The running task comes first: with 1 and 2 redeemed and the task for 3 started, 3 is
        // current. Without one the highest redeemed rank counts, or 0.
        Task.Task = tasks.GetStartedTasks().FirstOrDefault(IsForRank);
        // The server keeps redeemed tasks in no order.
        var current = RankOf(Task.Task?.RedeemInfo)
            ?? tasks.GetRedeemedTasks().Where(IsForRank).Max(static task => RankOf(task.RedeemInfo)) ?? 0;

        ZoolevelText.Content = VOZazLevel.GetNameTranslation(current);
        NextZazLevelTaskInfoRoot.ActiveSelf = Task.Task is null;
        // In a ladder up to 5, current 3 asks for unlock_zaz_level_4_info and current 5 for the
        // end text.
        if (Task.Task is null) NextZazLevelTaskInfoText.Content =
            Loca.Get(ladder.LastOrDefault() > current ? $"unlock_zaz_level_{current + 1}_info" : "unlock_zaz_level_end_info");
        ZazLevelList.Show(
            ladder.Select(static level => new VOZazLevel(level)), (ZazLevelViewModel rung, VOZazLevel rank) => rung.SetData(rank, current),
            static rung => rung.SetData(null, 0)).JumpToItem(rank => rank.Level == current);
    }
}
