using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Behaviours;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Park;

namespace Halvorn.Fennic.Features.Stores.Purchases;

/// <summary>Sends a visitor who has a wish to a store nearby. He tries once; if that is in vain, he strolls on and gives it up.</summary>
public class PurchaseBehaviour(PathManager pathManager, VisitorPurchaseModule visitor) : StrollBehaviour(pathManager)
{
    /// <summary>So many tiles he would walk for it.</summary>
    private const int Reach = 8;

    private IVisitorPurchase? tried;

    public override void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
    {
        if (animationJobs.Count > 0 || !owner.Spatial.Cell.InPark() || visitor.GetCurrentPurchase() is not { } wish) return;
        if (wish != tried && FindStore(owner) is { } spot)
        {
            tried = wish;
            animationJobs.Enqueue(new WaitInQueueJob(spot, owner));
            return;
        }
        base.FillQueue(animationJobs, owner, timePassed, ctrl);
        visitor.ExpirePurchase();
    }

    private StoreActionSpot? FindStore(GameEntity owner) => PathManager.GetNavRectContainingCell(owner.Spatial.Cell) is { } here
        ? new PathFinder().FindAllActionSpots<StoreActionSpot>(here, Reach, owner).MinBy(static spot => spot.QueueLength) : null;
}
