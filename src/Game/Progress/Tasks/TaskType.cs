namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>What kind of task it is. A daily task is a plain one with <see cref="Rules.Tasks.TaskFlag.Generated"/>.</summary>
public enum TaskType
{
    Task = 0,

    /// <summary>It has to be done in time.</summary>
    Challenge = 1,

    /// <summary>It leads to the next rank of the zoo.</summary>
    ZazLevel = 2,

    /// <summary>The challenge of an event.</summary>
    Event = 3,
    PremiumAccount = 4,
    Seasonpass = 5,
}
