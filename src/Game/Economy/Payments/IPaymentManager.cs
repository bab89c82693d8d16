using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>Every price goes through it.</summary>
public interface IPaymentManager
{
    /// <summary>Where a player is sent who can't pay.</summary>
    CurrencyShops Shops { get; }

    /// <summary>Carries out what the player has agreed to pay for.</summary>
    /// <returns>False if nothing has happened. The player has been told why.</returns>
    bool ExecuteRequest(BasePaymentRequest request);

    /// <summary>The server's price for a deed, by its name.</summary>
    IPrice GetBuyOption(string id);

    void RegisterPriceValidator(PriceType type, IPriceValidator validator);
}
