namespace Halvorn.Fennic.Economy.SpecialOffers;

/// <summary>All special offers, and when each has its time.</summary>
public sealed class SpecialOffersConfig
{
    public IReadOnlyList<SpecialOfferBundle> Bundles { get; set; } = [];

    public IReadOnlyList<SpecialOfferPeriod> Periods { get; set; } = [];
}
