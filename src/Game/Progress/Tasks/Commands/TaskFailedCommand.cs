/*
 * Marks a challenge as failed and takes it out of the task manager before the message goes out, so
 * widgets that refresh on it no longer find it there.
 */
using Halvorn.Fennic.Rules.Tasks;

namespace Halvorn.Fennic.Progress.Tasks.Commands;

/// <summary>Ends a challenge whose time has run out.</summary>
public sealed class TaskFailedCommand(ITask task, ITaskManager tasks) : TaskCommand(task)
{
    public override string CommandName => "failedTask";

    protected override void ExecuteCommand()
    {
        Task.ChangeState(TaskState.Failed);
        tasks.RemoveTask(Task);
        PlaySound("clock_times_up");
        Bus.Publish(new TaskFailedMessage(this, Task));
    }
}
