namespace Halvorn.Fennic.Economy.SpecialOffers;

/// <summary>Knows what is on special offer.</summary>
public interface ISpecialOffersManager
{
    /// <summary>The one that runs now and hasn't been bought.</summary>
    SpecialOfferBundle? GetActiveBundle();
}
