using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Commands;

/// <summary>What the server says to one command.</summary>
public sealed class ExecutionBatchResult
{
    public string? Action { get; set; }

    public bool Success { get; set; }

    public string? CreatedObjectId { get; set; }

    /// <summary>Only the command knows what it means.</summary>
    public JToken? Data { get; set; }
}
