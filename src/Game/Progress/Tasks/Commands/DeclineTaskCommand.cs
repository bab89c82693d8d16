/*
 * Marks the task as declined before announcing it, so listeners find the new state. Unlike a
 * failed task, it is not removed from the task manager here.
 */
using Halvorn.Fennic.Rules.Tasks;

namespace Halvorn.Fennic.Progress.Tasks.Commands;

/// <summary>Turns down a daily task.</summary>
public sealed class DeclineTaskCommand(ITask task) : TaskCommand(task)
{
    public override string CommandName => "declineTask";

    protected override void ExecuteCommand()
    {
        Task.ChangeState(TaskState.Declined);
        Bus.Publish(new TaskDeclinedMessage(this, Task));
    }
}
