namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>All conditions of a task are fulfilled. This may be told more than once.</summary>
public sealed class TaskFinishableMessage(object sender, ITask task) : TaskMessage(sender, task);
