/*
 * Fills a trough once the base command has run: it stores the species, refreshes the food type,
 * and derives the experience factor and the charges from the chosen food.
 */
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>The player fills a trough with food for a species.</summary>
public class ChargeFeedingTroughRequest(IBasePrice? price, FeedingTroughModule trough, PriceOptionType foodType, string animalId)
    : BasePaymentRequest(price)
{
    public override string CommandName => "chargeFeedingTrough";

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        trough.DataProvider.Data.ChargedAnimal = animalId;
        trough.UpdateFoodType();
        trough.SetXpFactor(new Charging(Const.Number).XpFactor(foodType));
        // New charges may be used by waiting needs at once, so species, food type and factor are
        // set before them.
        trough.SetCharges(trough.GetChargeGain(foodType));
        trough.UpdateServedNeeds();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("instance_id", trough.Id);
        data.Add("food_type", foodType);
    }
}
