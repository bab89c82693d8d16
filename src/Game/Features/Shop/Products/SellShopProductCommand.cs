/*
 * Sells pieces of one warehouse stack. Validation compares the amount with what the stack holds;
 * execution then lets the base command pay the coins, works out the product's new buy count and
 * takes the pieces away.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Rules.Items;

namespace Halvorn.Fennic.Features.Shop.Products;

/// <summary>Sells products out of the warehouse. As many more may be bought again.</summary>
public class SellShopProductCommand(IShopItem item, int amount, MongoId userItemId) : SellItemCommand(item, amount, userItemId)
{
    private static IWarehouseManager Warehouse => ServiceLocator.GetService<IProductManager>().GetWarehouse();

    protected override void ValidateExecution()
    {
        // A stack that is gone yields a null count, and null >= Amount is false, so the command
        // stays unvalidated.
        if (Amount > 0 && Warehouse.GetProductById(UserItemId)?.Count >= Amount) ExecutionValidated();
    }

    protected override void ExecuteCommand()
    {
        // Pays first, since the price is asked for by the id of the stack that is reduced below.
        base.ExecuteCommand();
        if (Warehouse.GetProduct($"{Item.Id}") is { } plain) plain.BuyCount = SellPrices.BuyCountAfter(plain.BuyCount, Amount);
        Warehouse.RemoveProductById(UserItemId, Amount, used: false);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("user_product_id", UserItemId);
    }
}
