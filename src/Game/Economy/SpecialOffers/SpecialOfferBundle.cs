using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.SpecialOffers;

/// <summary>Some things that are sold together for a while.</summary>
public sealed class SpecialOfferBundle
{
    [JsonProperty("_id")]
    public string Id { get; set; } = "";
}
