using Halvorn.Fennic.App.Calls;

namespace Halvorn.Fennic.App.Commands;

/// <summary>
/// The server's service "commands". What the player has done is on the disk until the server has answered: whatever ends the game,
/// the next start delivers it, and the server carries out nothing twice.
/// </summary>
public interface IBatchService
{
    MvtJsonCall<ExecuteBatchResponse> executeBatch { get; }

    /// <summary>Notes what waits to be sent.</summary>
    void Keep(List<Dictionary<string, object?>> batchData, string batchId);

    void ExecuteBatch(List<Dictionary<string, object?>> batchData, string batchId);

    /// <summary>The batch that was sent has been answered.</summary>
    void Confirm();

    /// <summary>Sends what an earlier run has left.</summary>
    /// <param name="done">Called once the server has answered to all of it.</param>
    void Redeliver(Action done);
}
