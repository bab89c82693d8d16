/*
 * Buys the whole offer with one payment at its joint price. ExecuteCommand hands over each patient
 * and keeps the stacks, and AddTransferData then sends them along, so it has to run after that.
 */
using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>Buys all patients on offer, for less than one by one.</summary>
public class BuyAllRehabShopOffersRequest(VORehabShopOffer offer) : BaseRehabShopOfferChangeRequest(offer.BuyAllPrice)
{
    private List<MongoId> stacks = [];

    public override string CommandName => "buyAllRehabShopOffers";

    protected override void ValidateExecution()
    {
        if (!AwaitsOffer) base.ValidateExecution();
    }

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        // HandOver also marks each item as bought. ConvertAll keeps the order, so the first stack
        // belongs to the first item, and the three lists sent below match place by place.
        stacks = offer.Offers.ConvertAll(HandOver);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("product_ids", offer.Offers.ConvertAll(static item => item.Id));
        data.Add("amounts", offer.Offers.ConvertAll(static item => item.Amount));
        data.Add("user_product_ids", stacks);
    }
}
