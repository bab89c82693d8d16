namespace Halvorn.Fennic.Rules.Bank;

/// <summary>What the bank gives for diamonds.</summary>
public static class DiamondExchange
{
    /// <summary>The constant with the coins for one diamond.</summary>
    public const string Rate = "default_to_premium_factor";

    public static long CoinsFor(long diamonds, double rate) => (long)(rate * diamonds);
}
