using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.PersonalizedOffers;

/// <summary>A thing that the trader sells once.</summary>
public sealed class VOPersonalizedOfferItem
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public string ProductId { get; set; } = "";

    public int Amount { get; set; }

    public VOPrice Price { get; set; } = null!;

    public bool Bought { get; set; }
}
