namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>The player has begun or ceased to follow a task.</summary>
public sealed class TaskFollowingChangedMessage(object sender, ITask task) : TaskMessage(sender, task);
