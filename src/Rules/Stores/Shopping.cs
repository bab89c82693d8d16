using Halvorn.Fennic.Rules.Simulation;

namespace Halvorn.Fennic.Rules.Stores;

/// <summary>What visitors want to buy. A hundred is one purchase.</summary>
public static class Shopping
{
    public const int Purchase = 100;

    /// <summary>What is wanted of one kind after some time. While the player is away, the stores sell it by themselves.</summary>
    /// <param name="constants">The game's numbers by their names.</param>
    public static float Advance(
        float wishes, StoreType type, int seconds, int visitors, Func<string, double> constants, IEnumerable<IStore> stores)
    {
        var away = Absence.WasAway(seconds);
        var kind = type.ToString().ToLowerInvariant();
        var perHour = (float)constants($"purchase_type_{kind}_per_hour_per_visitor{(away ? "" : "_online")}");
        wishes += perHour * seconds * (visitors * Purchase) / 3600;
        if (away) wishes = Sell(wishes, [.. stores.Where(IsOpen).InOrder().Reverse()]);
        return Math.Min(wishes, Limit(visitors));

        bool IsOpen(IStore store) => store is { UnderConstruction: false, Upgrading: false, Connected: true } && store.Sells(type);
    }

    /// <summary>The most wishes of one kind that are kept: a quarter of the visitors at a time.</summary>
    public static int Limit(int visitors) => (int)MathF.Ceiling(visitors * 0.25f) * Purchase;

    /// <summary>The till takes as much of the price as fits.</summary>
    public static void SellOnce(this IStore store) => store.Money = Math.Min(store.MoneyCap, store.Money + store.MoneyIncrease);

    /// <summary>Visitors pay the whole price or go elsewhere. What is sold while the player is away fills the till to the brim.</summary>
    public static bool TakesOneMore(this IStore store) => store.Money + store.MoneyIncrease <= store.MoneyCap;

    public static bool IsFull(this IStore store) => store.Money >= store.MoneyCap;

    /// <summary>One store after another, round by round, as long as somebody wants and some store sells.</summary>
    private static float Sell(float wishes, IStore[] stores)
    {
        while (wishes >= Purchase && !Array.TrueForAll(stores, IsFull))
        foreach (var store in stores)
        {
            if (wishes < Purchase || store.IsFull()) continue;
            store.SellOnce();
            wishes -= Purchase;
        }
        return wishes;
    }
}
