namespace Halvorn.Core.WebServices;

/// <summary>The way to the game server.</summary>
public interface IRemoteServices
{
    string Endpoint { get; set; }

    WebMessage CreateMessage();

    /// <summary>Sends a prepared message when its turn comes. The call gets the answer.</summary>
    void QueueMessage(IAsyncCall call, WebMessage message);

    /// <summary>Tries again to send what has failed for good.</summary>
    void ResetQueueTries();
}
