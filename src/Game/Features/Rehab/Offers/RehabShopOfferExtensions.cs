using System.Diagnostics.CodeAnalysis;

namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>What can be asked of an offer that may not be there.</summary>
public static class RehabShopOfferExtensions
{
    /// <summary>It is whole, and its time isn't over.</summary>
    public static bool IsValid([NotNullWhen(true)] this VORehabShopOffer? offer) =>
        offer is { Offers.Count: 3 } && !offer.OfferEnd.isPast();
}
