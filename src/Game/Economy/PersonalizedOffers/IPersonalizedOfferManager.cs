namespace Halvorn.Fennic.Economy.PersonalizedOffers;

/// <summary>Lets the trader stand in the player's park as long as he has something for him.</summary>
public interface IPersonalizedOfferManager
{
    /// <summary>None while no trader is about.</summary>
    VOPersonalizedOffer? Offer { get; }

    /// <summary>Something was sold, or his time may be over.</summary>
    void Refresh();
}
