namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>The player has got the rewards of a task.</summary>
public sealed class TaskRedeemedMessage(object sender, ITask task) : TaskMessage(sender, task);
