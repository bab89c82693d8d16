/*
 * Charges once for feeding a whole enclosure, provided its food timer still waits after the price
 * check. The chosen foodType goes both into the reward and into the transfer data.
 */
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Needs.Commands;

/// <summary>The player has fed all animals of an enclosure from a bucket.</summary>
public class FeedEnclosureRequest(IBasePrice price, EnclosureDataProvider enclosure, PriceOptionType foodType) : NeedRequest(price)
{
    public override string CommandName => "feedEnclosure";

    /// <summary>
    /// Without an owner this is null, and the request stops as if nobody waited.
    /// </summary>
    protected override NeedModule? Need => enclosure.Owner?.GetModule<EnclosureNeedFoodModule>();

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        Rewarding.Complete(this, enclosure, NeedType.Food, foodType);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("instance_id", enclosure.Id);
        data.Add("food_type", foodType);
    }
}
