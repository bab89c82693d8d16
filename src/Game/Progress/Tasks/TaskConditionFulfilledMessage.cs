using Halvorn.Fennic.Progress.Conditions;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>A condition of a task has reached its target.</summary>
public sealed class TaskConditionFulfilledMessage(object sender, ITask task, ICondition changedCondition) : TaskMessage(sender, task)
{
    public ICondition ChangedCondition => changedCondition;
}
