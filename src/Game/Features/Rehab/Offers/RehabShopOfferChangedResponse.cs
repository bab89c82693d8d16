using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>What the Animal Hospital offers after a purchase.</summary>
public sealed class RehabShopOfferChangedResponse
{
    [JsonProperty("rehab_shop_offer")]
    public VORehabShopOffer? RehabShopOffer { get; set; }
}
