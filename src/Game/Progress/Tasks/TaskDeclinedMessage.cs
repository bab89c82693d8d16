namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>The player doesn't want a task that he was offered.</summary>
public sealed class TaskDeclinedMessage(object sender, ITask task) : TaskMessage(sender, task);
