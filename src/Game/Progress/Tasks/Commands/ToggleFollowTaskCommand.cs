namespace Halvorn.Fennic.Progress.Tasks.Commands;

/// <summary>Tells all who care whether the player follows a task now.</summary>
public sealed class ToggleFollowTaskCommand(ITask task) : TaskCommand(task)
{
    public override string CommandName => "toggleFollowTask";

    protected override void ExecuteCommand() => Bus.Publish(new TaskFollowingChangedMessage(this, Task));

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("toggle_follow_to", Task.Follow);
    }
}
