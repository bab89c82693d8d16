namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>A task has been started.</summary>
public sealed class TaskAcceptedMessage(object sender, ITask task) : TaskMessage(sender, task);
