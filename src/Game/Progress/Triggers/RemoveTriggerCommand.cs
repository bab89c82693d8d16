using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Progress.Triggers;

/// <summary>Tells the server that a trigger is never to be executed.</summary>
public sealed class RemoveTriggerCommand(VOTrigger trigger) : AbstractCommand, IUnasked
{
    public override string CommandName => "removeTrigger";

    protected override void ExecuteCommand() { }

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("trigger_id", trigger.Id);
}
