using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.PersonalizedOffers;

/// <summary>A thing that the trader sells once.</summary>
public sealed class VOPersonalizedOfferItem
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    [JsonProperty("product_id")]
    public string ProductId { get; set; } = "";

    [JsonProperty("amount")]
    public int Amount { get; set; }

    [JsonProperty("price")]
    public VOPrice Price { get; set; } = null!;

    [JsonProperty("bought")]
    public bool Bought { get; set; }
}
