namespace Halvorn.Core.WebServices;

/// <summary>Who waits for the answer to a message.</summary>
public interface IAsyncCall
{
    void HandleResult(WebMessage message, string? resultText);

    void HandleError(string? errorText);

    /// <summary>All tries have failed. The message is kept, so its answer may still come.</summary>
    void HandleTimeout(string? errorText);
}
