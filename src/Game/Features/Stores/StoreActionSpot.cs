/*
 * Lets visitors with a fitting wish queue at a store's counter, buy there and walk out again.
 * ExecuteAction gives the visitor a timed job, whose callback Buy hands the sale to the purchase
 * manager. Conditions are checked again at each stage, because the till can fill up and the store
 * can move while visitors wait.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Features.Stores.Purchases;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Rules.Stores;

namespace Halvorn.Fennic.Features.Stores;

/// <summary>A counter of a store, where visitors crowd and buy.</summary>
public class StoreActionSpot(StoreModule store, SpotDefinition definition, IVisitorPurchaseManager purchaseManager, PathManager pathManager)
    : UnorderedQueuedActionSpot(store.Owner, definition, pathManager)
{
    /// <summary>So many cells a counter may lie inside its store.</summary>
    private const int DeepestCounter = 7;

    /// <summary>Only a wish leads here.</summary>
    public override float Chance => 0;

    public override bool MayInteract(GameEntity entity) =>
        entity.GetModule<VisitorPurchaseModule>()?.GetCurrentPurchase() is { } wish && Active && store.Sells(wish.PurchaseType) &&
        store.TakesOneMore();

    public override void ExecuteAction(GameEntity entity, Action? onDone)
    {
        // The till may have filled since MayInteract let him in; he is then released without a
        // job, and his caller still gets onDone.
        if (!store.TakesOneMore())
        {
            onDone?.Invoke();
            Leave(entity);
            return;
        }
        var job = new BuyAtStoreJob(this, store.StoreTemplate.BuyDuration, () => Buy(entity, onDone));
        job.OnRelease = () =>
        {
            // A job that never started or was cut short has to free his place here; otherwise
            // leaving is up to Buy.
            if (job is not { JobStarted: true, DoneForced: false }) Leave(entity);
        };
        entity.GetModule<AgentModule>()!.AddBehaviourJob(job);
    }

    private void Buy(GameEntity visitor, Action? onDone)
    {
        // The store may have been picked up just as his turn came.
        if (!IsEnqueued(visitor)) return;
        // Tested once more because others may have bought during the job. Without a sale he still
        // finishes and is led out.
        if (store.TakesOneMore() && visitor.GetModule<VisitorPurchaseModule>() is { } buyer)
            purchaseManager.PerformPurchase(buyer.VisitorData, store);
        base.ExecuteAction(visitor, onDone);
        LeadOut(visitor);
    }

    private void LeadOut(GameEntity visitor)
    {
        // Nothing to do if he stands on no known ground or already where visitors stroll.
        if (Paths?.GetNavRectContainingCell(visitor.Spatial.Cell) is not { StrollingArea: false } inside) return;
        var finder = new PathFinder();
        if (finder.RectToNearestStroll(inside, DeepestCounter).rect is { } outside && finder.FindPath(inside, outside))
            visitor.GetModule<AgentModule>()!.AddBehaviourJob(new FollowPathJob(outside.Center, finder.GetPath()));
        else Log.Info("StoreActionSpot : No Way out of Store found...");
    }
}
