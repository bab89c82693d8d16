/*
 * Keeps the player's tasks from offer to reward. TakeOver fills the list from the user data, the
 * first ParkMessage activates it, and offers, acceptance, refusal and redemption then work on that
 * same list. While a task counts, three handlers turn its events into bus messages, progress texts
 * and the reward popup, whose closing leads back to RedeemTask. AcceptTask, DeclineTask,
 * RedeemTask and RemoveTask look the task up by its Id and do nothing if it is no longer listed.
 * An Id names one task of the player, while redeemedIds and failedIds hold the ids of templates.
 */
using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.SeasonPass;
using Halvorn.Fennic.Progress.SystemLog;
using Halvorn.Fennic.Progress.Tasks.Commands;
using Halvorn.Fennic.Progress.Triggers;
using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Ui.Popups.Previews;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.Progress.Tasks;

/// <inheritdoc cref="ITaskManager"/>
public partial class TaskManager : InitializableService, ITaskManager, ITemplateRequester, IProductSource
{
    public const string PLAYERPREFS_FOLLOWED_TASKS = "followed_tasks";

    private readonly ICoroutineStarter routines;
    private readonly IPopupPreviewManager previews;
    private readonly ISettingsManager settings;
    private readonly IInstanceManager instances;
    private readonly UnlockTaskFinder finder;
    /// <summary>
    /// Kept apart from templates, which an answer to the request replaces as a whole; GetTemplate
    /// searches both.
    /// </summary>
    private readonly List<VOSeasonPassTaskTemplate> weeklyTemplates = [];
    private GetTaskDataResponse templates = new();
    private List<Task> tasks = [];
    private List<string> redeemedIds = [], failedIds = [];
    /// <summary>
    /// Built from redeemedIds when it is first asked for; null means that it has to be built again,
    /// as after TakeOver.
    /// </summary>
    private List<ITask>? redeemed;
    /// <summary>
    /// Once this is set, a further ParkReceivedMessage starts no second routine.
    /// </summary>
    private Routine? expiry;

    /// <summary>The first park is there.</summary>
    private bool activated;

    public TaskManager(
        IMessageBus messageBus, ICoroutineStarter routines, IPopupPreviewManager previews, ISystemlog systemlog, ISettingsManager settings,
        IInstanceManager instances, ITriggerManager triggers) : base(messageBus)
    {
        (this.routines, this.previews, this.settings, this.instances) = (routines, previews, settings, instances);
        // The finder only keeps the reference and asks for tasks later, in Follow, so it can get
        // the manager while that is still being built.
        finder = new(this, triggers, instances);
        systemlog.RegisterEntryDataProvider(new TaskLog(this));
    }

    public IReadOnlyList<ITaskTemplate> TaskTemplates => templates.Templates;
    public IReadOnlyList<ITaskTemplate> DailyTasks => templates.Daily;
    public IReadOnlyList<VOSeasonPassTaskTemplate> WeeklyTaskTemplates => weeklyTemplates;

    /// <summary>Those whose template is gone are left out.</summary>
    private List<ITask> Redeemed => redeemed ??=
        [.. redeemedIds.Select(GetTemplate).OfType<ITaskTemplate>().Select(static template => new RedeemedDummyTask(template))];

    public ITemplateRequest GetRequest() => new TemplateRequest<GetTaskDataResponse>((set, _) => templates = set, "tasks", "getTaskData");

    /// <summary>
    /// This is the live list. Whoever adds or removes tasks while going through it has to take a
    /// copy first, as DeInitializeSelf does.
    /// </summary>
    public IReadOnlyList<ITask> GetTasks() => tasks;

    public IEnumerable<ITask> GetStartedTasks() => tasks.Where(static task => task.State == TaskState.Started);

    /// <summary>
    /// A task without ParkTypes is left out, because null is not equal to true.
    /// </summary>
    public IEnumerable<ITask> GetTasksForThisPark() =>
        tasks.Where(task => task.ParkTypes?.Contains(instances.Current.ParkManager.ShownType) == true);

    public IReadOnlyList<ITask> GetRedeemedTasks() => Redeemed;

    public Task? GetTask(MongoId id) => tasks.Find(task => task.Id == id);

    public ITask? GetTaskByTemplateId(MongoId templateId) => tasks.Find(task => task.TaskTemplateId == templateId);

    public ITaskTemplate? GetTemplate(string? templateId) =>
        templates.Templates.Concat(weeklyTemplates).FirstOrDefault(template => template.Id.Value == templateId);

    public bool IsTaskRedeemed(MongoId templateId) => redeemedIds.Contains($"{templateId}");

    /// <summary>
    /// A listed task answers by its own state, and failedIds counts only if there is none: a
    /// template that failed once and is offered again has not failed.
    /// </summary>
    public bool IsTaskFailed(MongoId templateId) =>
        GetTaskByTemplateId(templateId) is { } task ? task.State == TaskState.Failed : failedIds.Contains($"{templateId}");

    public ITask AddNewTask(MongoId templateId, params TaskFlag[] flags)
    {
        var template = GetTemplate(templateId)
            ?? throw new ArgumentException($"Could not create new task for template id '{templateId}': Could not find template");
        var task = CreateTask(template, flags);
        AddTask(task);
        return task;
    }

    /// <summary>
    /// The task has an Id of its own but is neither listed nor counting until it goes through
    /// AddTask. If it is timed, its time runs from here.
    /// </summary>
    public Task CreateTask(ITaskTemplate template, params TaskFlag[] flags)
    {
        var task = new Task
        {
            Id = MongoId.CreateNew(), TaskTemplateId = template.Id, TaskType = template.TaskType, Flags = flags,
            Conditions = template.ReadConditions(),
        };
        task.Adopt(template);
        StartTime(task, template);
        return task;
    }

    public void AddTask(Task task)
    {
        tasks.Add(task);
        // Hooked before it is activated, so that what its conditions report at the start reaches
        // the handlers. Activate does it the other way round.
        Hook(task);
        task.Activate();
        previews.UpdatePreviews();
    }

    public void AcceptTask(ITask task)
    {
        // Only an open offer can be accepted; a second click, or one after the time has run out,
        // ends here.
        if (GetTask(task.Id) is not { State: TaskState.Active, IsExpired: false } offered) return;
        if (AwaitsBreeding)
        {
            // The routine calls AcceptTask again once no slot is pending. That repeats the check
            // above, since the offer may have expired or gone in the meantime.
            routines.StartCoroutine(AcceptWhenCounted(task));
            return;
        }
        // The player gets the full time however long the offer has waited. This comes before the
        // command, which thus receives the task with its new end.
        if (GetTemplate(offered.TaskTemplateId?.Value) is { } template) StartTime(offered, template);
        new AcceptTaskCommand(offered).Execute();
        ToggleFollowTask(offered, true);
        // It has no condition that would say so.
        if (offered.Conditions is []) OnFinishable(offered);
        previews.UpdatePreviews();
    }

    public void DeclineTask(ITask task)
    {
        if (GetTask(task.Id) is not { State: TaskState.Active } offered) return;
        new DeclineTaskCommand(offered).Execute();
        RemoveTask(offered);
        previews.UpdatePreviews();
    }

    public void RedeemTask(ITask task)
    {
        // Asked again because the popup calls this only when it closes, and by then the task may
        // have been removed or redeemed in another way.
        if (GetTask(task.Id) is not { } done || !done.StaysFinishable()) return;
        // The thanks may come later, when he has reached a new level by it.
        done.RedeemInfo = done.RedeemInfo.AtLevel(VOAction.PlayerLevel);
        new RedeemTaskCommand(done, this).Execute();
        previews.UpdatePreviews();
    }

    public void RegisterRedeemedTask(ITask task)
    {
        // The list has to come before the ids. With "a" redeemed and the list not yet built,
        // Redeemed gives [a] and then gets b; were the id added first, the list would be built as
        // [a, b] and get b a second time.
        Redeemed.Add(task);
        redeemedIds.Add($"{task.TaskTemplateId}");
    }

    public virtual void CreateLogEntry(ITask task) { }

    public void RemoveTask(ITask task, bool forceSeasonPassRemoval = false)
    {
        if (GetTask(task.Id) is not { } listed) return;
        Unhook(listed);
        listed.Deactivate();
        // Forgetting the marks also stops a dialogue that is still playing: when it ends, it finds
        // the task no longer unspoken and shows no popup.
        announced.Remove(listed);
        unspoken.Remove(listed);
        // A season pass task stays listed unless its removal is forced, because TaskWindow takes
        // the redeemed ones from this list. It is unhooked and deactivated all the same.
        if (listed.TaskType != TaskType.Seasonpass || forceSeasonPassRemoval) tasks.Remove(listed);
    }

    public void ToggleFollowTask(ITask task, bool follow)
    {
        if (GetTask(task.Id) is not { } listed) return;
        listed.Follow = follow;
        new ToggleFollowTaskCommand(listed).Execute();
    }

    public void SetTaskRead(ITask task)
    {
        if (!task.Read) new SetTaskReadCommand(task).Execute();
        previews.UpdatePreviews();
    }

    public void AddSeasonPassTaskTemplate(VOSeasonPassTaskTemplate template) => weeklyTemplates.Add(template);

    public void RemoveSeasonpassTasks()
    {
        foreach (var task in tasks.FindAll(static task => task.TaskType == TaskType.Seasonpass)) RemoveTask(task, true);
    }

    /// <summary>
    /// Null if no task opens it; ShowTaskPopup then says that it comes later.
    /// </summary>
    public UnlockTask? FindUnlockTask(MongoId lockedId) => finder.Follow(FindOpening(lockedId));

    public UnlockTask? FindUnlockTaskByName(string templateId) => finder.Follow(GetTemplate(templateId));

    bool IProductSource.Offers(IProductTemplate product) => FindOpening(product.Id) is not null;

    string? IProductSource.NameFor(IProductTemplate product) => FindOpening(product.Id) is { } task ? Loca.Get($"task_{task.Id}_name") : null;

    void IProductSource.Open(IProductTemplate product) => ShowTaskPopup(FindUnlockTask(product.Id));

    protected override void InitializeSelf()
    {
        previews.RegisterPreviewHandler(this);
        ServiceLocator.GetService<IProductManager>().RegisterProductSource(ProductLockReason.Quest, this);
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(message => TakeOver(message.UserData)));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkReceivedMessage>(_ => expiry ??= routines.StartCoroutine(WatchTheTime())));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkMessage>(_ => Activate()));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkBackendSimulationMessage>(message => Offer(message.Simulation.DailyTasks ?? [])));
        AddSubscribtionForCleanup(Bus.Subscribe<OnBeforeUnloadMessage>(_ => RedeemBeforeLeaving()));
        AddSubscribtionForCleanup(Bus.Subscribe<GamePausedMessage>(_ => RedeemBeforeLeaving()));
        AddSubscribtionForCleanup(Bus.Subscribe<SendPushNotificationMessage>(_ =>
            tasks.FindAll(static task => task is { IsTimed: true, State: TaskState.Started, IsFinishable: false })
                .ForEach(ResetTaskPushNotification)));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf()
    {
        routines.StopCoroutine(expiry);
        // Forced, so that season pass tasks go too, and done on a copy, because RemoveTask
        // shortens the list.
        foreach (var task in tasks.ToArray()) RemoveTask(task, true);
        (activated, expiry, redeemed) = (false, null, null);
    }

    /// <summary>The server counts a pair and its young before its answer is here, and both need the same start counts.</summary>
    private static bool AwaitsBreeding => IBreedingManager.Current?.BreedingSlots.Any(static slot => slot.CommandPending) == true;

    private IEnumerator AcceptWhenCounted(ITask task)
    {
        yield return Wait.Until(static () => !AwaitsBreeding);
        AcceptTask(task);
    }

    /// <summary>It begins with the offer, and again when the player accepts it.</summary>
    private static void StartTime(Task task, ITaskTemplate template)
    {
        // The end is given in seconds from now: 90 minutes make 5400. A span of zero or less means
        // that there is no end, and a task that isn't timed is left as it is.
        if (task.IsTimed)
            task.ChallengeExpirationTime = template.TimeSpanMinutes > 0 ? EpochTime.FromDelta(template.TimeSpanMinutes * 60L) : null;
    }

    /// <returns>The first task that opens what is locked.</returns>
    private ITaskTemplate? FindOpening(MongoId lockedId) => TaskTemplates.FirstOrDefault(template =>
        template.AcceptInfo.Actions.Concat(template.RedeemInfo.Actions).Any(action => action.Matches(lockedId)));

    private void TakeOver(GetUserResponse user)
    {
        (tasks, redeemedIds, failedIds, redeemed) = (user.Tasks, user.RedeemedTasks, user.FailedTasks, null);
        // A task whose template is gone stays in the list just as it was received.
        foreach (var task in tasks)
            if (GetTemplate(task.TaskTemplateId?.Value) is { } template) task.Adopt(template);

        // Earlier versions kept on the device which tasks are followed.
        var preferences = World.Current.System<Preferences>();
        foreach (var id in preferences.Text(PLAYERPREFS_FOLLOWED_TASKS).Split(','))
            if (GetTask(id) is { } followed) ToggleFollowTask(followed, true);
        // Without this, the next TakeOver would follow tasks again that the player has stopped
        // following since.
        preferences.Delete(PLAYERPREFS_FOLLOWED_TASKS);
    }

    /// <summary>Conditions count things of the park, so they wait for it. What they find there is no news.</summary>
    private void Activate()
    {
        // Later park messages end here; otherwise each would announce the finished tasks once
        // more.
        if (activated) return;
        foreach (var task in tasks.ToArray())
        {
            // Tasks from AddTask may be hooked already. Without their handlers, a condition that
            // starts at 3 of 5 shows no text, and hooking them afterwards can't double the
            // handlers.
            Unhook(task);
            task.Activate();
            Hook(task);
        }
        activated = true;
        Bus.Publish(new TasksReceivedMessage(this));
        previews.UpdatePreviews();
        // Whatever was finished while unhooked has gone unheard, so it is reported by hand. This
        // needs activated to be set, or OnFinishable would show no popup.
        foreach (var task in tasks.FindAll(static task => task.IsFinishable)) OnFinishable(task);
    }

    /// <summary>They wait among the previews until the player asks for them: several come with each new day, and more while he plays.</summary>
    private void Offer(List<Task> dailyTasks)
    {
        // The filter runs as the loop goes on, so an Id that is listed already, or comes twice in
        // the same message, is added only once.
        foreach (var task in dailyTasks.Where(task => GetTask(task.Id) is null)) AddTask(task);
    }

    private void Hook(Task task)
    {
        task.OnProgressed += OnProgressed;
        task.OnConditionFulfilled += OnConditionFulfilled;
        task.OnFinishable += OnFinishable;
    }

    private void Unhook(Task task)
    {
        task.OnProgressed -= OnProgressed;
        task.OnConditionFulfilled -= OnConditionFulfilled;
        task.OnFinishable -= OnFinishable;
    }

    private void OnProgressed(ITask task, ICondition condition)
    {
        Bus.Publish(new TaskProgressChangedMessage(this, task, condition));
        // The setting holds back only the text on the screen; the message above goes out for each
        // count.
        if (task.TaskType != TaskType.PremiumAccount || !settings.Settings.HidePmaTaskPopUp) ShowProgress(condition);
    }

    private void OnConditionFulfilled(ITask task, ICondition condition) =>
        Bus.Publish(new TaskConditionFulfilledMessage(this, task, condition));

    private void OnFinishable(ITask task)
    {
        Bus.Publish(new TaskFinishableMessage(this, task));
        // Before the park is there, no popup comes, as Activate reports finished tasks again. The
        // task is asked after the message, since a listener may have changed it.
        if (activated && task.IsFinishable)
        {
            ShowRedeemNotification(task);
            // It was done in time, so the notice that it has expired must not come any more.
            if (task.IsTimed) Notes?.CancelNotification(PushNotificationType.TaskExpired, task.Id);
        }
        previews.UpdatePreviews();
    }
}
