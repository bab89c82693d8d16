/*
 * Buys one item of the trader: it marks the item as sold, puts the goods into the warehouse and
 * tells the server which stack they are in. ExecuteCommand has to run before AddTransferData and
 * RevertExecution, since both need the stack that it keeps.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Warehouse;

namespace Halvorn.Fennic.Economy.PersonalizedOffers;

/// <summary>The player buys something from the trader.</summary>
public sealed class BuyPersonalizedOfferRequest(VOPersonalizedOffer offer, VOPersonalizedOfferItem item)
    : BasePaymentRequest(() => item.CurrentPrice)
{
    /// <summary>
    /// Null until ExecuteCommand has run.
    /// </summary>
    private IUserProduct stack = null!;

    public override string CommandName => "buyPersonalizedOffer";

    private static IWarehouseManager Warehouse => ServiceLocator.GetService<IProductManager>().GetWarehouse();

    protected override bool IsStillPossible => offer.IsOpen && !item.Bought;

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        item.Bought = true;
        stack = Warehouse.AddProduct(item.ProductId, item.Amount, increaseXpCount: false);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("offer_id", offer.Id);
        data.Add("item_id", item.Id);
        data.Add("user_product_id", stack.Id);
    }

    /// <summary>What has been placed meanwhile can't be given back.</summary>
    protected override bool RevertExecution()
    {
        // Checked before anything is changed: if 5 were bought and 4 are left in the stack, the
        // item stays sold and the warehouse untouched.
        if (stack.Count < item.Amount) return false;
        Warehouse.RemoveProductById(stack.Id, item.Amount, used: false);
        item.Bought = false;
        return true;
    }
}
