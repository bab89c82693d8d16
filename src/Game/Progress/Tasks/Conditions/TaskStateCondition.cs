using Halvorn.Core.Service;
using Halvorn.Fennic.Progress.Conditions;

namespace Halvorn.Fennic.Progress.Tasks.Conditions;

/// <summary>The base of the conditions that wait for what becomes of tasks.</summary>
public abstract class TaskStateCondition : VOCondition
{
    protected static ITaskManager Tasks => ServiceLocator.GetService<ITaskManager>();

    public override string GetTaskText() => "";
}
