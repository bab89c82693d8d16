/*
 * Wraps a debug handler as a command for the batch system. Name, local execution, data to send and
 * the server's answer are all passed on to the handler, so a new request needs only a new handler.
 */
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Debug;

/// <summary>Asks the server at once for something that only developers may have.</summary>
public sealed class DebugCommand : AbstractCommand
{
    private readonly AbstractDebugCommandHandler handler;

    public DebugCommand(AbstractDebugCommandHandler handler) => (this.handler, BatchCategory) = (handler, BatchType.Instant);

    public override string CommandName => handler.CommandName;

    public override void ActionDone(ExecutionBatchResult result) => handler.ActionDone(result);

    protected override void ExecuteCommand() => handler.ExecuteCommand();

    protected override void AddTransferData(Dictionary<string, object?> data) => handler.AddTransferData(data);
}
