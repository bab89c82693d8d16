using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Debug;

/// <summary>Says what a <see cref="DebugCommand"/> is called, what it sends, and what comes of it.</summary>
public abstract class AbstractDebugCommandHandler
{
    public abstract string CommandName { get; }

    /// <summary>What happens in the game.</summary>
    public abstract void ExecuteCommand();

    public abstract void AddTransferData(Dictionary<string, object?> data);

    public virtual void ActionDone(ExecutionBatchResult result) { }
}
