namespace Halvorn.Fennic.Rules.Animals;

/// <summary>What growing up brings, and what it costs to stay small.</summary>
/// <param name="constants">The game's numbers by their names.</param>
public sealed class Growing(Func<string, double> constants)
{
    /// <summary>The name of the price for growing up at once.</summary>
    public const string InstantPrice = "animal_grow_up_instant_price";

    /// <summary>How long a baby stays small from the moment of an extension, whatever time it had left.</summary>
    public long ExtensionSeconds => (long)constants("animal_extend_baby_time_duration");

    /// <summary>What a baby takes into the warehouse. With nothing left it would pass for a newborn, and begin again.</summary>
    /// <param name="secondsLeft">None for an adult.</param>
    public static long SecondsToKeep(long? secondsLeft) => secondsLeft is { } left ? Math.Max(1, left) : 0;

    /// <summary>How long a baby from the warehouse stays small.</summary>
    public static long SecondsOnceBack(long kept, long ofNewborn) => kept > 0 ? kept : ofNewborn;

    /// <param name="popularity">Of the species.</param>
    public int RewardXp(int popularity, int level) => (int)MathF.Floor(
        (float)constants("animal_growth_popularity_xp_factor") * popularity + (float)constants("animal_growth_level_xp_factor") * level);

    /// <summary>In diamonds and before any discount. Each time costs more.</summary>
    /// <param name="extendedBefore">For each baby, how often it has been kept small already.</param>
    public long ExtensionPrice(IEnumerable<int> extendedBefore) =>
        extendedBefore.Sum(times => (long)((float)constants("animal_extend_baby_time_price") * (times + 1)));
}
