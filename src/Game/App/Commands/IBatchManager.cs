namespace Halvorn.Fennic.App.Commands;

/// <summary>Collects commands and sends them to the server together.</summary>
public interface IBatchManager
{
    /// <summary>An error has ended the run: nothing is sent any more.</summary>
    bool GameTerminated { get; set; }

    ExecutionBatch LazyBatch { get; }

    /// <summary>Sends what waits, without waiting for more.</summary>
    void ExecuteBatch();

    /// <summary>Sends what waits, and then does this. While another batch is under way, both have to wait for its answer.</summary>
    void ExecuteBatch(Action next);

    void ExecuteBatch(ExecutionBatch batch, List<Dictionary<string, object?>> data);
}
