/*
 * Carries out one sale: the store sells, the wish ends as bought, and the store refreshes its pin.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Rules.Stores;

namespace Halvorn.Fennic.Features.Stores.Purchases;

/// <summary>A visitor buys something at a store.</summary>
public sealed class PerformPurchaseCommand(VOVisitorPurchase wish, IVisitorPurchaseManager purchases, StoreModule store) : AbstractCommand, IUnasked
{
    /// <summary>
    /// Read before RemovePurchase lowers it, so a value of 250 is transferred as 250, not 150.
    /// </summary>
    private float valueBefore;

    public override string CommandName => "performPurchase";

    protected override void ExecuteCommand()
    {
        store.SellOnce();
        (wish.Purchased, valueBefore) = (true, purchases.GetPurchaseValue(wish.PurchaseType));
        // Purchased is already set here, so the visitor's module finds it when it sees the wish
        // disposed.
        purchases.RemovePurchase(wish);
        store.PurchasePerformed();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("purchase_type", wish.PurchaseType);
        data.Add("purchase_value", valueBefore);
        data.Add("building_instance_id", store.Id);
    }
}
