namespace Halvorn.Core.WebServices;

/// <summary>
/// One method of the server. The handlers of its events hear of every answer; the callbacks of a <see cref="Call"/> hear of the
/// answer to that one.
/// </summary>
public abstract class AsyncCall<T>(BaseService service, string url) : IAsyncCall
{
    private PendingCall? answered;

    public event Action<T>? OnComplete;
    public event Action<WebError>? OnError;

    public BaseService Service => service;

    /// <summary>What is appended to the server's address.</summary>
    public string Url => url;

    public string ContentType { get; protected set; } = "application/x-www-form-urlencoded; charset=utf-8";

    public void Call(Action<T>? callback, Action<WebError>? errorCallback, params object?[] parameters)
    {
        var message = service.RemoteServices.CreateMessage();
        PrepareMessage(message, parameters);
        Queue(new PendingCall(this, callback, errorCallback), message);
    }

    /// <summary>Writes the question.</summary>
    public abstract void PrepareMessage(WebMessage message, object?[] parameters);

    /// <summary>Reads the answer, and ends in <see cref="FireResult"/> or <see cref="FireError"/>.</summary>
    public abstract void HandleResult(WebMessage message, string? resultText);

    public virtual void HandleError(string? errorText) => FireError(new() { Message = errorText });

    public virtual void HandleTimeout(string? errorText) => FireTimeout(new() { Message = errorText });

    /// <summary>Sends a prepared message when its turn comes.</summary>
    /// <param name="call">Who gets the answer.</param>
    /// <param name="message">The question.</param>
    protected virtual void Queue(IAsyncCall call, WebMessage message) => service.RemoteServices.QueueMessage(call, message);

    protected void FireResult(T result)
    {
        OnComplete?.Invoke(result);
        answered?.TakeCallbacks().Complete?.Invoke(result);
    }

    protected virtual void FireError(WebError error) => TellError(error);

    protected virtual void FireTimeout(WebError error) => TellError(error);

    private void TellError(WebError error)
    {
        OnError?.Invoke(error);
        answered?.TakeCallbacks().Error?.Invoke(error);
    }

    /// <summary>Lends its callbacks to the call while the answer to its own message is read. Each pair is used once.</summary>
    private sealed class PendingCall(AsyncCall<T> call, Action<T>? callback, Action<WebError>? errorCallback) : IAsyncCall
    {
        private (Action<T>? Complete, Action<WebError>? Error) callbacks = (callback, errorCallback);

        public void HandleResult(WebMessage message, string? resultText) => Answer(() => call.HandleResult(message, resultText));
        public void HandleError(string? errorText) => Answer(() => call.HandleError(errorText));
        public void HandleTimeout(string? errorText) => Answer(() => call.HandleTimeout(errorText));

        public (Action<T>? Complete, Action<WebError>? Error) TakeCallbacks()
        {
            var taken = callbacks;
            callbacks = default;
            return taken;
        }

        private void Answer(Action answer)
        {
            call.answered = this;
            try { answer(); }
            finally { call.answered = null; }
        }
    }
}
