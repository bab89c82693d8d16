/*
 * Starts a task by running its accept actions, then changing its state and announcing it. The
 * parameters that the actions return are kept in actionParams, so the transfer data is complete
 * only after ExecuteCommand has run; before that it holds an empty list.
 */
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Tasks;

namespace Halvorn.Fennic.Progress.Tasks.Commands;

/// <summary>Starts a task that was offered.</summary>
public sealed class AcceptTaskCommand(ITask task) : TaskCommand(task)
{
    private List<Dictionary<string, object?>> actionParams = [];

    public override string CommandName => "acceptTask";

    protected override void ExecuteCommand()
    {
        actionParams = Task.AcceptInfo.Actions.ExecuteAll();
        Task.ChangeState(TaskState.Started);
        PlaySound("quest_writing");
        Bus.Publish(new TaskAcceptedMessage(this, Task));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("action_params", actionParams);
    }
}
