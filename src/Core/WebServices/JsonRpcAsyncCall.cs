/*
 * Writes a call's parameters into a JSON-RPC body for the base class to queue, and later sorts the
 * reply into FireResult or FireError, which tell the handlers and the waiting callbacks.
 */
using Halvorn.Core.Logging;

namespace Halvorn.Core.WebServices;

/// <summary>A method of a server that speaks plain JSON-RPC 2.0.</summary>
public sealed class JsonRpcAsyncCall<T> : AsyncCall<T>
{
    public JsonRpcAsyncCall(BaseService service, string url, string method) : base(service, url) =>
        (Method, ContentType) = (method, "application/json; charset=utf-8");

    public string Method { get; }

    public override void PrepareMessage(WebMessage message, object?[] parameters)
    {
        message.ContentType = ContentType;
        message.Url = Service.BuildUrl(Url);
        // Params goes out as an array, so parameters count by position.
        message.PostData = RemoteServices.Converter.SerializeObject(
            new JsonRpcCall { Method = Method, Params = parameters, Id = message.RequestId });
        message.Headers["X-JSON-RPC"] = Method;
    }

    public override void HandleResult(WebMessage message, string? resultText)
    {
        Logger.Log($"[Json]HandleResult: {Method} {message.LogName}");
        var response = RemoteServices.Converter.DeserializeObject<JsonRpcResponse<T>>(resultText ?? "");
        // An error wins over a result. A reply with neither counts as success with the default of
        // T, such as 0 for int.
        if (response is null) FireError(new() { Message = "The answer is empty." });
        else if (response.Error is { } error) FireError(error.ToWebError());
        else FireResult(response.Result!);
    }
}
