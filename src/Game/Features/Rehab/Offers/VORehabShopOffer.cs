using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Rehab;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>The patients that the Animal Hospital offers for a while.</summary>
public sealed class VORehabShopOffer
{
    public RehabShopOfferItemList Offers { get; set; } = [];

    /// <summary>The percent that he saves who takes all.</summary>
    public int Discount { get; set; }

    /// <summary>The diamonds for all.</summary>
    [JsonProperty("buy_all_price")]
    public int PriceAmount { get; set; }

    [JsonProperty("start_time")]
    public EpochTime OfferStart { get; set; } = new(0);

    [JsonIgnore]
    public EpochTime OfferEnd => new(OfferStart.ToLong() + new RehabOffers(Const.Number).Duration);

    [JsonIgnore]
    public IBasePrice BuyAllPrice => new VOPrice(PriceAmount, Currency.Premium);

    public uint CalculateRerollCost() => new RehabOffers(Const.Number).RerollCost(OfferEnd.GetRemainingSeconds());
}
