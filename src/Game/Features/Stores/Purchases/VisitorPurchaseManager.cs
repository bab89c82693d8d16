/*
 * Turns the park's demand for each kind of goods into single wishes that visitors can hold.
 * Entering the player's own park loads the demand, simulation ticks raise it, and after both
 * RefreshWishes brings the list of wishes into line with it. Visitors take wishes from that list
 * and give them back, while the purchase commands end them through RemovePurchase. InitializeSelf
 * must run first, since it makes the subscriptions that feed all this.
 */
using System.Runtime.InteropServices;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rules.Stores;

namespace Halvorn.Fennic.Features.Stores.Purchases;

/// <inheritdoc cref="IVisitorPurchaseManager"/>
public sealed class VisitorPurchaseManager(IMessageBus messageBus) : InitializableService(messageBus), IVisitorPurchaseManager
{
    /// <summary>
    /// Holds open wishes, with or without a visitor; End takes a wish out as it marks it disposed.
    /// </summary>
    private readonly List<VOVisitorPurchase> visitorPurchases = [];

    public VOPurchaseInfo? PurchaseInfo { get; set; }

    // The factories need this service, and these two need the factories.
    private static IInstanceManager Instances => ServiceLocator.GetService<IInstanceManager>();
    private static IVisitorManager Visitors => ServiceLocator.GetService<IVisitorManager>();

    public IVisitorPurchase? AssignPurchaseWish(VisitorData visitor)
    {
        // The first wish without a visitor is taken; the kind is left to chance because
        // RefreshWishes shuffles the list.
        var wish = WishOf(null);
        wish?.Visitor = visitor;
        return wish;
    }

    /// <summary>
    /// The wish stays in the list and the demand is unchanged, so another visitor can be given it.
    /// </summary>
    public void UnassignPurchaseWish(VisitorData visitor) => WishOf(visitor)?.Visitor = null;

    public void RemovePurchase(VOVisitorPurchase? purchase)
    {
        if (purchase is null) return;
        End(purchase);
        // Wish and demand fall together: two wishes at a value of 250 become one at 150, and the
        // next refresh has nothing to correct.
        DataOf(purchase.PurchaseType)?.Value -= Shopping.Purchase;
    }

    public void PerformPurchase(VisitorData visitor, StoreModule store)
    {
        if (WishOf(visitor) is { } wish && store.Sells(wish.PurchaseType) && GetPurchaseValue(wish.PurchaseType) >= Shopping.Purchase)
            new PerformPurchaseCommand(wish, this, store).Execute();
    }

    /// <summary>
    /// Zero without a park or for a kind it does not list, which makes PerformPurchase refuse the
    /// sale.
    /// </summary>
    public float GetPurchaseValue(StoreType type) => DataOf(type)?.Value ?? 0;

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<SimTickMessage>(tick => Advance(tick.ParkState)));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkMessage>(Enter));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf()
    {
        PurchaseInfo = null;
        visitorPurchases.Clear();
    }

    private void Enter(ParkMessage message)
    {
        // In a park that is not the player's, the demand and wishes already held stay as they are.
        if (!Instances.IsOwn) return;
        PurchaseInfo = message.Park.PurchaseInfo;
        RefreshWishes();
    }

    private void Advance(ParkState state)
    {
        // Less than a minute counts the next time.
        if (PurchaseInfo is null || (int)state.ParkStateData!.BasePurchaseIncreasePerVisitor is not (> 0 and var seconds)) return;
        var visitors = Visitors.CalcMaxVisitors();
        var stores = Instances.Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS)
            .Select(static building => building.GetModule<StoreModule>()).OfType<IStore>().ToList();
        foreach (var wanted in PurchaseInfo.PurchaseTypes)
            wanted.Value = Shopping.Advance(wanted.Value, wanted.Type, seconds, visitors, Const.Number, stores);
        RefreshWishes();
    }

    /// <summary>There is a wish for each whole purchase that is wanted, in no order.</summary>
    private void RefreshWishes()
    {
        foreach (var wanted in PurchaseInfo?.PurchaseTypes ?? [])
        {
            var wishes = visitorPurchases.FindAll(wish => wish.PurchaseType == wanted.Type);
            var due = (int)(wanted.Value / Shopping.Purchase);
            // The last wishes in the list survive: with three wishes and a value of 150, one is
            // due and the first two end, even if visitors hold them. FindAll made a separate list,
            // so End may remove from the original during this loop.
            foreach (var surplus in wishes.SkipLast(due)) End(surplus);
            for (var count = wishes.Count; count < due; count++) visitorPurchases.Add(new(wanted.Type));
        }
        Dice.Shared.Shuffle(CollectionsMarshal.AsSpan(visitorPurchases));
    }

    /// <summary>
    /// A visitor's module may still hold the wish, and the Dispose flag is how it learns that it is
    /// over.
    /// </summary>
    private void End(VOVisitorPurchase wish)
    {
        (wish.Visitor, wish.Dispose) = (null, true);
        visitorPurchases.Remove(wish);
    }

    private VOVisitorPurchase? WishOf(VisitorData? visitor) => visitorPurchases.Find(wish => wish.Visitor == visitor);

    private VOPurchaseData? DataOf(StoreType type) => PurchaseInfo?.PurchaseTypes.Find(wanted => wanted.Type == type);
}
