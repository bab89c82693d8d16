using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.SpecialOffers;

/// <summary>When a bundle is on offer.</summary>
public sealed record SpecialOfferPeriod(
    [property: JsonProperty("_id")] string Id, [property: JsonProperty("bundle_id")] string BundleId,
    [property: JsonProperty("start_date")] EpochTime StartDate, [property: JsonProperty("end_date")] EpochTime EndDate)
{
    public bool IsRunning => EpochTime.NOW() is var now && now >= StartDate && now < EndDate;
}
