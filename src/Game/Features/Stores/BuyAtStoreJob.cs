using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;

namespace Halvorn.Fennic.Features.Stores;

/// <summary>A visitor whose turn has come makes up his mind at the counter.</summary>
public class BuyAtStoreJob : LingerJob
{
    private readonly StoreActionSpot actionSpot;
    private readonly Action onDone;

    /// <summary>The callback is called unless he is cut short, or the store has closed.</summary>
    public BuyAtStoreJob(StoreActionSpot actionSpot, int seconds, Action onDone) : base(seconds) =>
        (this.actionSpot, this.onDone, DoneForced) = (actionSpot, onDone, actionSpot.Occupied);

    protected override Vector3 Sight => actionSpot.OwnerPos;

    /// <summary>He finishes his last gesture.</summary>
    public override bool IsDone(GameEntity entity, IAgentController controller) => DoneForced || PassedTime > WatchTime && !ActionRunning;

    public override void Stop(GameEntity entity, IAgentController controller)
    {
        base.Stop(entity, controller);
        if (!DoneForced) onDone();
    }

    public override string PrintDebugInfo() => $"Passed Time: {PassedTime} Action Running: {ActionRunning} Watch Time: {WatchTime} " +
        $"Action Spot Occupied: {actionSpot.Occupied} Action Spot Queue Length: {actionSpot.QueueLength}";

    protected override string ChooseGesture(float luck) =>
        luck switch { > 0.7f => "default_show", > 0.4f => "default_wonder", _ => "default_idleVar02" };
}
