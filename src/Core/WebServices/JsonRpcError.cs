/*
 * Holds what the server says of a failed call until ToWebError passes it on to the error handlers.
 */
namespace Halvorn.Core.WebServices;

/// <summary>The error within a JSON-RPC 2.0 reply.</summary>
public sealed class JsonRpcError
{
    public int Code { get; set; }
    public string? Message { get; set; }
    public object?[]? Data { get; set; }

    public WebError ToWebError() => new() { Message = Message, Code = Code, Data = Data };
}
