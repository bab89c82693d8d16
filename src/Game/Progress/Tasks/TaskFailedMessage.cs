namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>The time for a task has run out, and it is gone.</summary>
public sealed class TaskFailedMessage(object sender, ITask task) : TaskMessage(sender, task);
