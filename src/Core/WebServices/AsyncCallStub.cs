namespace Halvorn.Core.WebServices;

/// <summary>Stands in for a call where there is no server: whoever holds it says what the answer is.</summary>
public sealed class AsyncCallStub<T>(string method, string url)
{
    public event Action<T>? OnComplete;
    public event Action<WebError>? OnError;

    /// <summary>Which call it stands in for.</summary>
    public string Method => method;

    public string Url => url;

    public void FireResult(T result) => OnComplete?.Invoke(result);

    public void FireError(WebError error) => OnError?.Invoke(error);
}
