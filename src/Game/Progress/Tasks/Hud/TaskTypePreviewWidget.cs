/*
 * Lists the unfulfilled conditions of the started tasks of one TaskType as rows over the park.
 * Messages subscribed to in Init lead to RefreshList, which reads the tasks from TaskManager,
 * splits their open conditions into shown and hidden ones, and fills the rows, the connection and
 * the info text from these. Two longer-lived subscriptions go through CheckActivation, which
 * decides whether the object is visible. Subclasses choose type and feature by overriding the
 * virtual members.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Progress.Tasks.Hud;

/// <summary>The base of the lists over the park that have the tasks of one type, and are hidden until their feature is open.</summary>
public abstract class TaskTypePreviewWidget : ViewModelBehavior
{
    /// <summary>All that can be done in the hospital.</summary>
    private static readonly string[] RehabConditions =
        ["AnimalNeedFulfilledCondition", "CollectXpPinsCondition", "SeasonPassQuestionsAnsweredCondition", "FriendHelpedCondition"];

    public ListConfig TaskList = null!;
    public SceneObject? Connection;
    public Text? InfoText;

    /// <summary>These go on while it is hidden, since they bring it back.</summary>
    private MessageSubscriptionToken[] lasting = [];

    /// <summary>
    /// Replaced as a whole by RefreshList, before the rows are filled: UpdateTasks finds a row's
    /// place in it through IsJoined, so it has to match what the list shows.
    /// </summary>
    private List<ICondition> shown = [];

    protected virtual UnlockableFeature? RequiredUnlockableFeature => null;
    protected virtual TaskType TaskType => TaskType.Task;

    /// <summary>The number that the rows are counted from.</summary>
    protected virtual int StartConditionCount => 0;

    protected virtual int FulfilledTasksCount => TaskManager.GetRedeemedTasks().Count(task => task.TaskType == TaskType);

    /// <summary>
    /// False while RequiredUnlockableFeature is null, so a subclass that names no feature has to
    /// override this to become visible.
    /// </summary>
    protected virtual bool FeatureUnlocked =>
        RequiredUnlockableFeature is { } feature && Services.GetService<IUnlockManager>().IsFeatureUnlocked(feature);

    protected ITaskManager TaskManager { get; private set; } = null!;
    protected IReadOnlyList<ITask> Tasks { get; private set; } = [];

    /// <summary>Of the open conditions, those that have a row and those that have none.</summary>
    protected int ShownConditionCount => shown.Count;

    /// <inheritdoc cref="ShownConditionCount"/>
    protected int HiddenConditionCount { get; private set; }

    protected override void registerServices()
    {
        base.registerServices();
        TaskManager = Services.GetService<ITaskManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<TasksReceivedMessage>(OnTaskReceived);
        ListenTo<TaskFollowingChangedMessage>(OnFollowToggled);
        ListenTo<TaskConditionFulfilledMessage>(OnTaskConditionFulfilled);
        ListenTo<TaskAcceptedMessage>(OnTaskAccepted);
        ListenTo<ParkSwitchedMessage>(OnParkSwitched);
        // If Init runs again, the tokens are already there. Without this check one message would
        // then be handled twice.
        if (lasting is [])
            lasting = [Bus.Subscribe<UnlockedObjectMessage>(OnFeatureUnlocked), Bus.Subscribe<UserDataReceivedMessage>(OnUserDataReceived)];
        Object.ActiveSelf = FeatureUnlocked;
    }

    protected override void Dipose()
    {
        base.Dipose();
        foreach (var token in lasting) token.Dispose();
    }

    protected virtual void OnFeatureUnlocked(UnlockedObjectMessage message)
    {
        if (message.UnlockedObjectId == RequiredUnlockableFeature) CheckActivation();
    }

    protected virtual void OnUserDataReceived(UserDataReceivedMessage message) => CheckActivation();

    protected virtual void CheckActivation()
    {
        // Visibility is settled first, because a list that stays hidden is not filled; it is built
        // when the feature turns out to be open.
        Object.ActiveSelf = FeatureUnlocked;
        if (Object.ActiveSelf) RefreshList();
    }

    protected virtual void OnTaskAccepted(TaskAcceptedMessage message) => RefreshFor(message.Task);

    protected virtual void OnTaskConditionFulfilled(TaskConditionFulfilledMessage message) => RefreshFor(message.Task);

    protected virtual void OnFollowToggled(TaskFollowingChangedMessage message) => RefreshFor(message.Task);

    protected virtual void OnTaskReceived(TasksReceivedMessage message) => RefreshList();

    protected virtual void OnParkSwitched(ParkSwitchedMessage message) => RefreshList();

    protected virtual void RefreshList()
    {
        Tasks = [.. TaskManager.GetTasks().Where(task => task.TaskType == TaskType)];
        // The lookup keeps task order under two keys: true for conditions that get a row, false
        // for those that are only counted. A key without entries gives an empty sequence, so both
        // reads below need no check.
        var open = (from task in Tasks
                    where task.State == TaskState.Started
                    from condition in task.Conditions
                    where !condition.Fulfilled
                    select (Task: task, Condition: condition))
            .ToLookup(line => !ShouldHideTask(line.Task) && ShouldShowConditionInPark(BaseParkManager.CurrentParkType, line.Condition),
                static line => line.Condition);
        (shown, HiddenConditionCount) = ([.. open[true]], open[false].Count());
        TaskList.Show<ICondition, TaskPreviewConditionViewModel>(shown, UpdateTasks);
        Connection?.ActiveSelf = ShownConditionCount > 0;
        InfoText?.Content = GetInfoText();
    }

    protected virtual bool ShouldHideTask(ITask task) => false;

    /// <summary>
    /// Outside the Rehab park every condition passes. Inside it only the types in RehabConditions
    /// do; null, or a condition that is no VOCondition, gives a null type, which is not among them,
    /// and stays hidden.
    /// </summary>
    protected virtual bool ShouldShowConditionInPark(ParkType parkType, ICondition? condition) =>
        parkType != ParkType.Rehab || RehabConditions.Contains((condition as VOCondition)?.Type);

    /// <summary>
    /// With 3 redeemed tasks, 4 conditions shown and 1 hidden this gives "3 / 8". Hidden ones count
    /// too, so the total doesn't shrink when a park shows fewer rows.
    /// </summary>
    protected virtual string GetInfoText() => $"{FulfilledTasksCount} / {FulfilledTasksCount + ShownConditionCount + HiddenConditionCount}";

    /// <summary>
    /// With three rows and a StartConditionCount of 0, the first two are joined to the next (1 &lt;
    /// 3, 2 &lt; 3), the last is not (3 &lt; 3).
    /// </summary>
    protected virtual void UpdateTasks(TaskPreviewConditionViewModel row, ICondition condition) =>
        row.SetPreviewData(condition, showClock: false, showConnection: IsJoined(condition));

    /// <summary>A row follows that of this condition. Rows are filled again whenever the list is scrolled.</summary>
    protected bool IsJoined(ICondition condition) => StartConditionCount + shown.IndexOf(condition) + 1 < ShownConditionCount;

    private void RefreshFor(ITask task)
    {
        if (task.TaskType == TaskType) RefreshList();
    }
}
