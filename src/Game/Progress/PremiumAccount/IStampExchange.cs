using Halvorn.Fennic.Features.Shop;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>Gives products for the stamps of the premium account.</summary>
public interface IStampExchange
{
    /// <param name="item">Its price is in stamps.</param>
    /// <param name="amount">How many.</param>
    /// <returns>False if nothing has happened.</returns>
    bool ExchangeStampCoins(IShopItem item, int amount);
}
