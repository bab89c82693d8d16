namespace Halvorn.Fennic.Economy.SpecialOffers;

/// <summary>Knows what is on special offer.</summary>
public interface ISpecialOffersManager
{
    IReadOnlyList<SpecialOfferBundle> Bundles { get; }

    /// <summary>The one that runs now and hasn't been bought.</summary>
    SpecialOfferBundle? GetActiveBundle();

    /// <summary>Shows it, if there is one and offers are open to the player.</summary>
    void Show();
}
