using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Commands;

/// <summary>The server's answer to a batch: a result for each command, in their order.</summary>
public sealed class ExecuteBatchResponse
{
    [JsonProperty("batch_id")]
    public string? BatchId { get; set; }

    [JsonProperty("batch")]
    public List<ExecutionBatchResult>? Batch { get; set; }

    [JsonProperty("exception")]
    public BatchException? Exception { get; set; }
}
