namespace Halvorn.Fennic.App.Commands;

/// <summary>The server's answer to a batch: a result for each command, in their order.</summary>
public sealed class ExecuteBatchResponse
{
    public string? BatchId { get; set; }

    public List<ExecutionBatchResult>? Batch { get; set; }

    public BatchException? Exception { get; set; }
}
