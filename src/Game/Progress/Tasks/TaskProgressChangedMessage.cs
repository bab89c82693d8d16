using Halvorn.Fennic.Progress.Conditions;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>A condition of a task has counted something.</summary>
public sealed class TaskProgressChangedMessage(object sender, ITask task, ICondition changedCondition) : TaskMessage(sender, task)
{
    public ICondition ChangedCondition => changedCondition;
}
