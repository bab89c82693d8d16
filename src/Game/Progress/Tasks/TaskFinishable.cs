namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>All conditions of a task are fulfilled.</summary>
public delegate void TaskFinishable(ITask task);
