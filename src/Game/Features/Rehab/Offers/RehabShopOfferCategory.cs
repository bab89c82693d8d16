namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>The three places of an offer.</summary>
public enum RehabShopOfferCategory
{
    Exclusive = 0,
    Shop = 1,
    Personal = 2,
}
