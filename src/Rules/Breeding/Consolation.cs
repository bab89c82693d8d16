namespace Halvorn.Fennic.Rules.Breeding;

/// <summary>What the player gets for a breeding without young.</summary>
public static class Consolation
{
    private const int LeastXp = 50, MostPity = 10, PityCap = 75;

    /// <param name="breedingSeconds">How long the species takes.</param>
    /// <param name="chance">That of the species, in percent.</param>
    /// <param name="favoured">A breeding event is on for it.</param>
    public static int Xp(int breedingSeconds, int chance, bool favoured) =>
        LeastXp * Math.Max(1, (int)MathF.Floor((float)breedingSeconds / Math.Max(1, chance) / 500)) * (favoured ? 2 : 1);

    /// <summary>
    /// The percentage points that its next breeding has more. A species whose chance is high anyway is held back by them a little.
    /// </summary>
    /// <param name="before">Those that it had already.</param>
    /// <param name="chance">That of the species, in percent.</param>
    public static int Pity(float before, int chance) => Math.Min((int)before + Math.Min(MostPity, chance), PityCap - chance);
}
