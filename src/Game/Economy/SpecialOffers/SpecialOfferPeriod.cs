/*
 * Ties a bundle, by its id, to the span of time in which it is sold.
 */
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.SpecialOffers;

/// <summary>When a bundle is on offer.</summary>
public sealed record SpecialOfferPeriod(
    [property: JsonProperty("_id")] string Id, string BundleId, EpochTime StartDate, EpochTime EndDate)
{
    /// <summary>
    /// From 100 to 200 it runs at 100 and at 199, but no longer at 200.
    /// </summary>
    public bool IsRunning => EpochTime.NOW() is var now && now >= StartDate && now < EndDate;
}
