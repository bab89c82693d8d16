/*
 * Buys a single patient at its own price. ExecuteCommand hands it over and keeps the id of the
 * stack that took it, which AddTransferData sends with the product and the amount.
 */
using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>Buys one of the patients on offer.</summary>
public class BuyRehabShopOfferRequest(VORehabShopOfferItem item) : BaseRehabShopOfferChangeRequest(item.Price)
{
    private MongoId? stack;

    public override string CommandName => "buyRehabShopOffer";

    protected override void ValidateExecution()
    {
        if (!AwaitsOffer) base.ValidateExecution();
    }

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        // The stack is known only from here on; data gathered earlier would carry null for it.
        stack = HandOver(item);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("product_id", item.Id);
        data.Add("amount", item.Amount);
        data.Add("user_product_id", stack);
    }
}
