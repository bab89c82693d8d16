namespace Halvorn.Core.WebServices;

/// <summary>The body of a JSON-RPC 2.0 reply: a result or an error.</summary>
public sealed class JsonRpcResponse<T>
{
    public JsonRpcError? Error { get; set; }
    public T? Result { get; set; }
    public string? Id { get; set; }
    public string? JsonRpc { get; set; }
}
