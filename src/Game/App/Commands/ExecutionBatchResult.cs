using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Commands;

/// <summary>What the server says to one command.</summary>
public sealed class ExecutionBatchResult
{
    [JsonProperty("action")]
    public string? Action { get; set; }

    [JsonProperty("success")]
    public bool Success { get; set; }

    [JsonProperty("created_object_id")]
    public string? CreatedObjectId { get; set; }

    /// <summary>Only the command knows what it means.</summary>
    [JsonProperty("data")]
    public JToken? Data { get; set; }
}
