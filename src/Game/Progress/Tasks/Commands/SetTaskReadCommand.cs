/*
 * Sets the read flag of a task and reports it. It does not derive from TaskCommand, and sends the
 * id as "task_id" instead of "task_instance_id".
 */
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Progress.Tasks.Commands;

/// <summary>Notes that the player has seen a task.</summary>
public sealed class SetTaskReadCommand(ITask task) : AbstractCommand, IUnasked
{
    public override string CommandName => "setTaskRead";

    protected override void ExecuteCommand() => task.Read = true;

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("task_id", task.Id);
}
