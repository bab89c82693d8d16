namespace Halvorn.Fennic.Rules.Shop;

/// <summary>Diamonds buy the right to more of a decoration than its limit allows.</summary>
public static class LimitExtension
{
    /// <summary>How many more one extension allows; 0 where there is none.</summary>
    /// <param name="terms">Of the product.</param>
    /// <param name="isDecoration">It decorates the park or an enclosure.</param>
    public static int Gain(ShopTerms terms, bool isDecoration) => isDecoration ? Math.Max(0, (int)terms.LimitStep) : 0;

    /// <summary>Each one is dearer than the one before.</summary>
    public static long Diamonds(Allowance player, Func<string, double> constants) =>
        (long)constants("extend_buy_limit_base_price") + (long)(constants("extend_buy_limit_increase_factor") * player.Extended);
}
