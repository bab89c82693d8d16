using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>Pays for other patients to be offered.</summary>
public class RerollRehabShopRequest(uint cost) : BaseRehabShopOfferChangeRequest(new VOPrice(cost, Currency.Premium))
{
    /// <summary>It falls with time.</summary>
    protected override IEnumerable<IBasePrice> PricesNow => [new VOPrice(Shop.CurrentOffer!.CalculateRerollCost(), Currency.Premium)];

    public override string CommandName => "rerollRehabShopSelection";
}
