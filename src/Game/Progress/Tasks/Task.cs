/*
 * Holds a task's data and passes on the progress of its conditions. Assigning Conditions hooks up
 * the handlers, but counting begins only when Activate registers the conditions, either through
 * ChangeState or by a direct call for a task that is already started. A condition's events then
 * reach Progressed and Fulfilled, which raise the task's own events until it is redeemed.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Tasks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>A task that the player has, as the server tells of it or as it is made from its template.</summary>
public class Task : ITask
{
    public event TaskProgressChange? OnProgressed, OnConditionFulfilled;
    public event TaskFinishable? OnFinishable;

    [JsonProperty("_id")]
    public virtual MongoId Id { get; set; } = new();

    public virtual MongoId? TaskTemplateId { get; set; }

    public virtual MongoId? DailyTaskTemplateId { get; set; }

    [JsonProperty("provider_id")]
    public virtual TaskProvider Provider { get; set; }

    public virtual VOCondition[] Conditions
    {
        get;
        // Old conditions are unhooked first, so that they no longer report to this task. Null
        // becomes an empty array. Replacing a single element of the array would bypass this, and
        // assigning neither registers nor deregisters a condition.
        set
        {
            foreach (var condition in field)
            {
                condition.OnProgressChanged -= Progressed;
                condition.OnFullfilled -= Fulfilled;
            }
            field = value ?? [];
            foreach (var condition in field)
            {
                condition.OnProgressChanged += Progressed;
                condition.OnFullfilled += Fulfilled;
            }
        }
    } = [];

    IReadOnlyList<ICondition> ITask.Conditions => Conditions;

    /// <summary>
    /// Setting this directly leaves the conditions as they are; ChangeState also starts or stops
    /// their counting.
    /// </summary>
    public virtual TaskState State { get; set; }
    public virtual IReadOnlyList<TaskFlag> Flags { get; set; } = [];

    public virtual VOAcceptTaskInfo AcceptInfo { get; set; } = new();

    public virtual VORedeemTaskInfo RedeemInfo { get; set; } = new();

    public virtual TaskType TaskType { get; set; }

    [JsonProperty("expiration_time")]
    public virtual EpochTime? ChallengeExpirationTime { get; set; }

    public virtual bool Follow { get; set; }
    public virtual bool Read { get; set; }

    public virtual IReadOnlyList<ParkType>? ParkTypes { get; set; }

    [JsonIgnore]
    public virtual string Name => Loca.Get(TaskType == TaskType.Seasonpass ? $"{TextKey}_{SeasonKeyPart}_name" : $"{TextKey}_name");

    /// <summary>
    /// The amount is the target of the first condition, or 0 if there is none.
    /// </summary>
    [JsonIgnore]
    public virtual string Description => Loca.Get(
        $"{TextKey}_description", "amount", StringUtils.FormatNumber(Conditions.FirstOrDefault()?.Target ?? 0));

    [JsonIgnore]
    public virtual string RedeemText => Loca.Get($"{TextKey}_redeem_text");

    private string TextKey => TaskType == TaskType.Seasonpass ? "seasonpass_task"
        : TaskTemplateId?.Value is null ? $"daily_task_{DailyTaskTemplateId}" : $"task_{TaskTemplateId}";

    private string? SeasonKeyPart => ServiceLocator.GetService<ITaskManager>().WeeklyTaskTemplates
        .FirstOrDefault(template => template.Id == TaskTemplateId)?.LocaKeyPart;

    /// <summary>
    /// The same state again does nothing, so a task that was loaded as started needs Activate
    /// instead. State is set before that call because Activate checks it.
    /// </summary>
    public virtual void ChangeState(TaskState newState)
    {
        if (State == newState) return;
        State = newState;
        if (State == TaskState.Started) Activate();
        else Deactivate();
    }

    public virtual void Activate()
    {
        if (State != TaskState.Started) return;
        foreach (var condition in Conditions) condition.Register();
    }

    /// <summary>Its conditions stop counting, whatever its state.</summary>
    public void Deactivate()
    {
        foreach (var condition in Conditions) condition.DeRegister();
    }

    /// <summary>
    /// Looks at neither state nor time, and is true for a task without conditions.
    /// </summary>
    public virtual bool MayFulfill() => Array.TrueForAll(Conditions, static condition => condition.Fulfilled);

    /// <summary>Takes over what all tasks of a template have in common.</summary>
    internal void Adopt(ITaskTemplate template) =>
        (Provider, AcceptInfo, RedeemInfo, ParkTypes) = (template.Provider, template.AcceptInfo, template.RedeemInfo, template.ParkTypes);

    private void Progressed(ICondition condition)
    {
        if (State != TaskState.Redeemed) OnProgressed?.Invoke(this, condition);
    }

    /// <summary>
    /// With two conditions, the first to be fulfilled raises only OnConditionFulfilled; the second
    /// raises that and then OnFinishable.
    /// </summary>
    private void Fulfilled(ICondition condition)
    {
        if (State == TaskState.Redeemed) return;
        OnConditionFulfilled?.Invoke(this, condition);
        if (MayFulfill()) OnFinishable?.Invoke(this);
    }
}
