namespace Halvorn.Fennic.Rules.Breeding;

/// <summary>What speaks for a pair to have young, in percentage points.</summary>
/// <param name="Base">That of the species.</param>
/// <param name="Event">From events that are open to all.</param>
/// <param name="Premium">From the premium account.</param>
/// <param name="Guild">From events of the player's guild.</param>
/// <param name="Park">The enclosure stands in the region where its animals are at home.</param>
/// <param name="Pity">Grows with each failure, until there are young.</param>
/// <param name="Fodder">What they have been given.</param>
public sealed record PairChance(int Base, int Event = 0, int Premium = 0, int Guild = 0, int Park = 0, int Pity = 0, int Fodder = 0)
{
    /// <summary>What holds at the start. The pair keeps it, whatever ends meanwhile.</summary>
    public int Bonus { get; init; } = Event + Premium + Guild + Park;

    public int WithoutPity => Math.Min(100, Base + Fodder + Bonus);

    public int Total => WithoutPity < 100 ? Math.Min(100, WithoutPity + Pity) : 100;

    /// <summary>
    /// The chance of a pair that is breeding: what failures had left behind when it began counts to its end, although others of its species
    /// have had young since.
    /// </summary>
    public PairChance WhileBreeding(int bonus, int pity, int fodder) =>
        this with { Bonus = bonus, Pity = Math.Max(pity, Pity), Fodder = fodder };
}
