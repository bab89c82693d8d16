using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Rules.Boosters;

/// <summary>What card packs cost, and how many of a kind a player may keep.</summary>
public static class PackTrade
{
    /// <param name="stored">Products in the warehouse that stand for a pack.</param>
    public static bool MayBuy(int unopened, int stored, long amount, int limit) => unopened + stored + amount <= limit;

    /// <summary>Diamonds stay what they are; everything else is paid in coins, and more of them with each level.</summary>
    public static (long Amount, Currency Currency) PriceAt(int level, long amount, Currency currency) =>
        currency == Currency.Premium ? (amount, currency) : (amount * level, Currency.Default);
}
