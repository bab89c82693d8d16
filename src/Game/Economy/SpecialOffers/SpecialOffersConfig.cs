using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.SpecialOffers;

/// <summary>All special offers, and when each has its time.</summary>
public sealed class SpecialOffersConfig
{
    [JsonProperty("bundles")]
    public IReadOnlyList<SpecialOfferBundle> Bundles { get; set; } = [];

    [JsonProperty("periods")]
    public IReadOnlyList<SpecialOfferPeriod> Periods { get; set; } = [];
}
