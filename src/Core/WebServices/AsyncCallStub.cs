namespace Halvorn.Core.WebServices;

/// <summary>Stands in for a call where there is no server: whoever holds it says what the answer is.</summary>
public sealed class AsyncCallStub<T>
{
    public event Action<T>? OnComplete;
    public event Action<WebError>? OnError;

    public void FireResult(T result) => OnComplete?.Invoke(result);

    public void FireError(WebError error) => OnError?.Invoke(error);
}
