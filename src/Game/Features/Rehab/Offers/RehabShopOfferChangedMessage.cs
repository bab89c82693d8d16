using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>Other patients are on offer, or one of them has been bought.</summary>
public sealed class RehabShopOfferChangedMessage(object sender, VORehabShopOffer? newOffer) : MessageBase(sender)
{
    /// <summary>None while the server draws new ones.</summary>
    public VORehabShopOffer? NewOffer => newOffer;
}
