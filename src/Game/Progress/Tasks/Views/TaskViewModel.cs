/*
 * Shows one task on a card whose widgets are all optional, so that several layouts can share the
 * class. Setting Task or initializing the card leads to Refresh, which fills the widgets through
 * Show, updates the countdown and starts or stops the ticking sound. A timer then renews only the
 * countdown. Clicks are passed on as calls on the scene object, except for following, which goes
 * straight to the task manager. Subclasses change the card by overriding Show, ShowRewards and
 * ShowCountdown.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.SeasonPass;
using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Tasks.Views;

/// <summary>The card of a task, small in a list or large in a window or popup. Each layout has the members that it needs.</summary>
public class TaskViewModel : ViewModelBehavior
{
    private const string Ticking = "clock_ticking_loop";
    /// <summary>
    /// Below this the countdown is marked urgent: 599 seconds are, 600 are not.
    /// </summary>
    private const int UrgentSeconds = 600;

    public Text? TaskTitle, TaskDescription, TaskRedeemText;
    public Image? ProviderIcon;

    /// <summary>How many conditions are fulfilled.</summary>
    public ProgressBar? Progress;

    /// <summary>A task of the season shows its first condition instead.</summary>
    public ConditionViewModel? FirstCondition;

    public SceneObject? FulfilledIcon, ExtendTimeButton;
    public Switch? CheckboxFollow;
    public ListConfig? ConditionConfig, ActionConfig;
    public Countdown? CountdownLabel;

    /// <summary>A card that has one ticks.</summary>
    public SceneObject? CountdownArea;

    /// <summary>The second is for the tasks of the zoo's rank.</summary>
    public SceneObject? DefaultBackground, BackgroundReplacement;

    /// <summary>
    /// Whether this card has started the loop, so that it starts it once and stops only what it has
    /// started.
    /// </summary>
    private bool ticks;

    public CharVariation ProviderVariation { get; set; }

    /// <summary>A click on a condition leads to where it can be fulfilled.</summary>
    public bool AllowConditionClick { get; set; }

    /// <summary>Without one, the card is hidden.</summary>
    public ITask? Task
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null;
            // A card that isn't active is left unfilled here; Init refreshes it with whatever task
            // it has by then.
            if (Object.Active) Refresh();
        }
    }

    /// <summary>The cells of the rewards.</summary>
    public IEnumerable<ActionViewModel> Actions => ActionConfig?.Object.FindAllBelow<ActionViewModel>() ?? [];

    public bool PreviewFirstConditionInsteadOfProvider => Task?.TaskType == TaskType.Seasonpass;

    [Operation]
    public void OnClick()
    {
        if (Task is not null) Object.Call("OnTaskClicked", Task);
    }

    [Operation]
    public void OnBuyTimeClicked()
    {
        if (Task is not null) Object.Call("OnTaskBuyTime", Task);
    }

    [Operation]
    public void OnToggleFollow(bool follow)
    {
        // Show sets the checkbox from the task, and a report of that same value must not toggle
        // anything; only a real difference reaches the manager.
        if (Task is not null && Task.Follow != follow) Services.GetService<ITaskManager>().ToggleFollowTask(Task, follow);
    }

    protected override void Init()
    {
        base.Init();
        Refresh();
        StartTimer(1);
    }

    protected override void DeInit()
    {
        base.DeInit();
        // The loop would otherwise go on playing after the card is gone.
        Tick(false);
    }

    protected override void OnTimerTick()
    {
        if (Task is not null && CountdownLabel is not null) ShowCountdown(CountdownLabel, SecondsLeftOf(Task));
    }

    protected virtual void Show(ITask task)
    {
        var (started, redeemed) = (task.State == TaskState.Started, task.State == TaskState.Redeemed);
        TaskTitle?.Content = task.Name;
        TaskDescription?.Content = task.Description;
        TaskRedeemText?.Content = task.RedeemText;
        ProviderIcon?.ShowIcon(task.Provider.Portrait(ProviderVariation));
        // A season task may have no SecondsLeft of its own and still gets the area, since
        // SecondsLeftOf finds its end elsewhere. The button for more time does need SecondsLeft.
        CountdownArea?.ActiveSelf = started && (task.SecondsLeft is not null || task.TaskType == TaskType.Seasonpass);
        ExtendTimeButton?.ActiveSelf = started && task.SecondsLeft is not null;
        FulfilledIcon?.ActiveSelf = redeemed;
        CheckboxFollow?.Object.ActiveSelf = task.TaskType != TaskType.PremiumAccount && (started || task.State == TaskState.Active);
        CheckboxFollow?.Set(task.Follow);
        BackgroundReplacement?.ActiveSelf = task.TaskType == TaskType.ZazLevel;
        // Without a replacement in the layout the comparison is null != true, so the default
        // background stays visible.
        DefaultBackground?.ActiveSelf = BackgroundReplacement?.ActiveSelf != true;

        Progress?.Object.ActiveSelf = !PreviewFirstConditionInsteadOfProvider;
        // Once redeemed, all conditions count as fulfilled whatever they report: a redeemed task
        // with three shows 3 of 3.
        Progress?.UpdateCurrentAndMaxAmount(task.Conditions.Count(condition => redeemed || condition.Fulfilled), task.Conditions.Count);
        // Null is passed for tasks outside the season, and also for a season task without
        // conditions.
        FirstCondition?.SetData(
            PreviewFirstConditionInsteadOfProvider ? task.Conditions.FirstOrDefault() : null, displayAsFinished: redeemed);
        // Rows react to clicks only while the task is started, even if the card allows clicks.
        ConditionConfig?.Show(task.Conditions, (ConditionViewModel row, ICondition condition) =>
            row.SetData(condition, displayAsFinished: redeemed, handleClick: AllowConditionClick && started));
        ShowRewards(task);
    }

    protected virtual void ShowRewards(ITask task) => ActionConfig?.ShowRewards(task.RedeemInfo.Actions);

    /// <param name="label">Where it is shown.</param>
    /// <param name="seconds">None if the task doesn't run against the clock.</param>
    protected virtual void ShowCountdown(Countdown label, long? seconds)
    {
        // Null compares as false, so a task without a clock hides the label just as one at zero
        // does.
        label.Object.ActiveSelf = seconds > 0;
        if (seconds is > 0 and long left) (label.Left, label.Urgent) = (DateUtils.timeSpanString(left), left < UrgentSeconds);
    }

    private void Refresh()
    {
        if (Task is { } task) Show(task);
        OnTimerTick();
        // Looks at the task's own SecondsLeft, not at SecondsLeftOf, so a season task whose end
        // comes only from its expiration time or template makes no sound.
        Tick(CountdownArea is not null && Task is { State: TaskState.Started, SecondsLeft: > 0 });
    }

    /// <summary>
    /// Null unless the task is started. Other tasks use their own SecondsLeft; a season task takes
    /// its own expiration time first, then the end date of its template, and is null if the
    /// template is missing or of another type.
    /// </summary>
    private long? SecondsLeftOf(ITask task) => task.State != TaskState.Started ? null
        : task.TaskType != TaskType.Seasonpass ? task.SecondsLeft
        // The template knows the end of the week in which the game has started.
        : (task.ChallengeExpirationTime
            ?? (Services.GetService<ITaskManager>().GetTemplate(task.TaskTemplateId?.Value) as VOSeasonPassTaskTemplate)?.endDate)
            ?.GetRemainingSeconds();

    private void Tick(bool wanted)
    {
        // Repeated refreshes with the same wish end here, so the loop isn't started a second time.
        if (wanted == ticks) return;
        ticks = wanted;
        var sounds = Services.GetService<ISoundManager>();
        if (wanted) sounds.PlaySound(Ticking, loop: true);
        else sounds.StopSound(Ticking);
    }
}
