/*
 * Carries out the purchase of a product: adds the pieces to a warehouse stack, counts them as
 * bought and announces the change. ExecuteCommand has to run before AddTransferData and
 * RevertExecution, because both use the stack that it stores.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Rules.Shop;

namespace Halvorn.Fennic.Features.Shop.Products;

/// <summary>Buys products into the warehouse.</summary>
public class BuyShopProductCommand(ProductShopInfo item, int amount, IPrice? modifiedPrice) : BuyItemCommand(item, amount, modifiedPrice)
{
    private IUserProduct stack = null!;

    /// <summary>
    /// Money is left out of this check by passing affordable as true; it covers the level, the
    /// limit and the other locks, for the whole amount and not just for one piece.
    /// </summary>
    protected override bool IsOffered => base.IsOffered && item.LockOf(Count, affordable: true) == ShopItemLockedReason.Unlocked;

    /// <summary>
    /// A product without an event can be bought at any time, one with an event only while that
    /// event is running.
    /// </summary>
    protected override bool IsStillPossible => item.EventId is null || ModifierProvider.Current.IsRunning(item.EventId);

    private int Count => (int)Amount;

    private static IWarehouseManager Warehouse => ServiceLocator.GetService<IProductManager>().GetWarehouse();

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        stack = Warehouse.AddProduct($"{item.Id}", Count, increaseXpCount: true);
        // This count is what the buy limit is measured against, so it grows by the full amount,
        // even if the pieces are later placed or sold.
        stack.BuyCount += Count;
        Bus.Publish(new ProductsChangedMessage(this));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("user_product_id", stack.Id);
    }

    /// <summary>What has been placed meanwhile can't be taken back.</summary>
    protected override bool RevertExecution()
    {
        // With 5 bought and 2 placed since, only 3 are left in the stack: nothing is changed and
        // false is returned.
        if (stack.Count < Count) return false;

        stack.BuyCount = SellPrices.BuyCountAfter(stack.BuyCount, Count);
        Warehouse.RemoveProductById(stack.Id, Count, used: true);
        return true;
    }
}
