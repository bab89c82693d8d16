using Halvorn.Fennic.Progress.Conditions;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>Something has happened to one condition of a task.</summary>
public delegate void TaskProgressChange(ITask task, ICondition condition);
