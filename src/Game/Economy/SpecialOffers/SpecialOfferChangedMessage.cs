using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Economy.SpecialOffers;

/// <summary>Another bundle is on special offer, or none any more.</summary>
public sealed class SpecialOfferChangedMessage(object sender, SpecialOfferBundle? bundle) : MessageBase(sender)
{
    public SpecialOfferBundle? Bundle => bundle;
}
