using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>A condition that waits for a date.</summary>
public interface IDateCondition
{
    EpochTime Time { get; }
}
