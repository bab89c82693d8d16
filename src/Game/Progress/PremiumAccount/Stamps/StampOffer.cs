using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Progress.PremiumAccount.Stamps;

/// <summary>A product that is to be had for stamp coins.</summary>
/// <param name="TierId">For accounts of this tier, and of those above.</param>
public sealed record StampOffer(string ProductId, string TierId, int Coins)
{
    /// <summary>Of one piece. Each time another one, for prices can be changed.</summary>
    public IPrice Price => new VOPrice(Coins, Currency.Stamp);
}
