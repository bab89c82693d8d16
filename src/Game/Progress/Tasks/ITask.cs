using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Tasks;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>A job that a character gives the player: conditions to fulfil, and rewards for it.</summary>
public interface ITask
{
    MongoId Id { get; }

    /// <summary>A daily task has none, but the other.</summary>
    MongoId? TaskTemplateId { get; }

    MongoId? DailyTaskTemplateId { get; }
    TaskProvider Provider { get; }
    IReadOnlyList<ICondition> Conditions { get; }
    TaskState State { get; }
    IReadOnlyList<TaskFlag> Flags { get; }
    VOAcceptTaskInfo AcceptInfo { get; }
    VORedeemTaskInfo RedeemInfo { get; }
    TaskType TaskType { get; }
    EpochTime? ChallengeExpirationTime { get; }

    /// <summary>Its conditions count as long as it is started.</summary>
    void ChangeState(TaskState newState);

    /// <summary>Lets the conditions of a task count that was started earlier.</summary>
    void Activate();

    /// <summary>All its conditions are fulfilled.</summary>
    bool MayFulfill();

    string Name { get; }
    string Description { get; }
    string RedeemText { get; }

    /// <summary>Its conditions are listed over the park.</summary>
    bool Follow { get; }

    bool Read { get; set; }
    IReadOnlyList<ParkType>? ParkTypes { get; }
}
