namespace Halvorn.Fennic.Rules.Items;

/// <summary>What the player gets for what he sells.</summary>
public static class SellPrices
{
    /// <summary>An animal is worth more with each level above the first.</summary>
    /// <param name="price">What a plain one brings.</param>
    /// <param name="level">0 if it has never had one.</param>
    /// <param name="percentPerLevel">Of the plain price.</param>
    public static long OfAnimal(long price, int level, float percentPerLevel) =>
        level < 1 ? price : price + (long)MathF.Round(percentPerLevel / 100 * price * (level - 1));

    /// <summary>What is sold no longer counts against the limit, so it may be bought again.</summary>
    public static int BuyCountAfter(int buyCount, int sold) => Math.Max(0, buyCount - sold);
}
