namespace Halvorn.Fennic.Rules.Tasks;

/// <summary>Where a task is in its life.</summary>
public enum TaskState
{
    /// <summary>Offered and not yet answered. Its conditions don't count.</summary>
    Active = 0,
    Declined = 1,
    Started = 2,

    /// <summary>Its time has run out.</summary>
    Failed = 3,
    Redeemed = 4,
}
