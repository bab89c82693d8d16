namespace Halvorn.Fennic.App.Commands;

/// <summary>A change of the game that the server is told of.</summary>
public interface ICommand
{
    /// <summary>By which the server knows it.</summary>
    string CommandName { get; }

    /// <summary>All that the server gets to know.</summary>
    Dictionary<string, object?> TransferData { get; }

    void Execute();

    void ActionDone(ExecutionBatchResult result);

    void ActionFailed(ExecutionBatchResult result);

    /// <summary>One entry can tell the server of both.</summary>
    /// <param name="command">The last one that waits, if any does.</param>
    bool CanBeMerged(ICommand? command);

    /// <summary>Adds what this command has to say to the data of the earlier one.</summary>
    void Merge(Dictionary<string, object?> previousData);
}
