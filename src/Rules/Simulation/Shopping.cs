namespace Halvorn.Fennic.Rules.Simulation;

/// <summary>What visitors want to buy. A hundred is one purchase.</summary>
public static class Shopping
{
    public const int Purchase = 100;

    public static float Grow(float wishes, float perHourAndVisitor, int seconds, int visitors) =>
        wishes + perHourAndVisitor * seconds * (visitors * Purchase) / 3600;

    /// <summary>The most wishes of one kind that are kept: a quarter of the visitors at a time.</summary>
    public static int Limit(int visitors) => (int)MathF.Ceiling(visitors * 0.25f) * Purchase;

    /// <summary>
    /// Sells while the player is away: one store after another, round by round, as long as somebody wants and some store sells.
    /// </summary>
    /// <param name="sell">Lets the store with this number sell once, if it can.</param>
    public static float Sell(float wishes, int stores, Func<int, bool> sell)
    {
        var sold = true;
        while (sold && wishes >= Purchase)
        {
            sold = false;
            for (var store = 0; store < stores && wishes >= Purchase; store++)
            {
                if (!sell(store)) continue;
                wishes -= Purchase;
                sold = true;
            }
        }
        return wishes;
    }
}
