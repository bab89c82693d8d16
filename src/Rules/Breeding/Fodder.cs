namespace Halvorn.Fennic.Rules.Breeding;

/// <summary>What a breeding pair can be given: normal fodder once, fine fodder again and again.</summary>
/// <param name="constants">The game's numbers by their names.</param>
public sealed class Fodder(Func<string, double> constants)
{
    public const string NormalFactor = "breeding_default_fodder_factor", FineFactor = "breeding_premium_fodder_factor";

    /// <summary>The percentage points that it adds to a species' usual chance.</summary>
    public int Gain(int ofSpecies, bool normal, int fine) =>
        (normal ? Portion(ofSpecies, NormalFactor) : 0) + Math.Max(0, fine) * Portion(ofSpecies, FineFactor);

    /// <summary>In diamonds and before any discount. Each portion costs twice as much as the one before, up to a limit.</summary>
    /// <param name="first">What the first one costs.</param>
    /// <param name="eaten">How many they have had.</param>
    public long FinePrice(long first, int eaten) =>
        (long)Math.Min(Math.Pow(2, eaten) * first, Math.Truncate(constants("max_breeding_fodder_premium_price")));

    private int Portion(int ofSpecies, string factor) => ofSpecies * (int)constants(factor) - ofSpecies;
}
