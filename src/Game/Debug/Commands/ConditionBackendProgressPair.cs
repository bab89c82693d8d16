using Halvorn.Fennic.Progress.Conditions;

namespace Halvorn.Fennic.Debug.Commands;

/// <summary>A condition, and how far it is for the server.</summary>
public sealed class ConditionBackendProgressPair(ICondition condition)
{
    public ICondition Condition => condition;

    /// <summary>-1 until the server has answered, and for what only the game can tell.</summary>
    public int BackendProgress { get; set; } = -1;
}
