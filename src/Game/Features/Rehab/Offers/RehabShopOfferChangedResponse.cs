namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>What the Animal Hospital offers after a purchase.</summary>
public sealed class RehabShopOfferChangedResponse
{
    public VORehabShopOffer? RehabShopOffer { get; set; }
}
