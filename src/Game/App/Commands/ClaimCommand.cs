using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Errors;

namespace Halvorn.Fennic.App.Commands;

/// <summary>
/// Claims what the player gets by itself as soon as the game has counted enough. The server may have counted less: then its state holds,
/// and it tells at each login what is to wait until it has counted as much. Otherwise the same claim would end every run.
/// </summary>
public abstract class ClaimCommand : AbstractCommand, IUnasked
{
    public override void ActionDone(ExecutionBatchResult result)
    {
        if (result.Data?.Value<bool?>("disputed") != true) return;
        Log.Warning($"[Commands] The server has counted less for '{CommandName}'.");
        Bus.Publish(new TerminateGameMessage(this, TerminateError.ForceRestart, false));
    }
}
