namespace Halvorn.Fennic.App.Commands;

/// <summary>Collects commands and sends them to the server together.</summary>
public interface IBatchManager
{
    /// <summary>An error has ended the run: nothing is sent any more.</summary>
    bool GameTerminated { get; set; }

    ExecutionBatch LazyBatch { get; }

    /// <summary>Sends what waits, without waiting for more.</summary>
    void ExecuteBatch();

    void ExecuteBatch(ExecutionBatch batch, List<Dictionary<string, object?>> data);
}
