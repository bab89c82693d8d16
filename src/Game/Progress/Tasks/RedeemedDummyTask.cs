/*
 * Answers as an ITask from the template alone: texts, rewards and type come from it, the state is
 * fixed to Redeemed, and the members that would move a task on throw.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Tasks;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>Stands for a task that was redeemed in an earlier run, of which only the template is known.</summary>
public class RedeemedDummyTask(ITaskTemplate template) : ITask
{
    public virtual MongoId Id => template.Id;
    public virtual MongoId? TaskTemplateId => template.Id;
    public virtual MongoId? DailyTaskTemplateId => null;
    public virtual TaskProvider Provider => template.Provider;
    /// <summary>
    /// Read on first use and then kept, so callers share the same instances. They have counted
    /// nothing, so State tells that the task is done, not their progress.
    /// </summary>
    public virtual IReadOnlyList<ICondition> Conditions => field ??= template.ReadConditions();
    public virtual TaskState State => TaskState.Redeemed;
    public virtual IReadOnlyList<TaskFlag> Flags => [];
    public virtual VOAcceptTaskInfo AcceptInfo => template.AcceptInfo;
    public virtual VORedeemTaskInfo RedeemInfo => template.RedeemInfo;
    public virtual TaskType TaskType => template.TaskType;
    /// <summary>
    /// Without an end, SecondsToEnd is null and IsExpired false.
    /// </summary>
    public virtual EpochTime? ChallengeExpirationTime => null;
    public virtual string Name => Loca.Get($"task_{Id}_name");
    public virtual string Description => Loca.Get($"task_{Id}_description");
    public virtual string RedeemText => Loca.Get($"task_{Id}_redeem_text");
    public virtual bool Follow => false;
    public virtual bool Read { get; set; }
    public virtual IReadOnlyList<ParkType>? ParkTypes => null;

    public virtual void ChangeState(TaskState newState) => throw Over();

    public virtual void Activate() => throw Over();

    /// <summary>
    /// IsFinishable doesn't run into this exception, since it checks for the Started state first.
    /// </summary>
    public virtual bool MayFulfill() => throw Over();

    private NotImplementedException Over() => new($"The task {Id} is over.");
}
