using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Rules.Breeding;

/// <summary>What the player gets for a breeding without young, and what is counted then.</summary>
/// <param name="species">Its id.</param>
/// <param name="homeType">The type of enclosure that it lives in.</param>
/// <param name="breedingSeconds">How long it takes.</param>
/// <param name="chance">That of the species, in percent.</param>
/// <param name="before">The <see cref="Pity"/> that it had already.</param>
/// <param name="modifiers">What holds for the player.</param>
public sealed class Consolation(
    string species, string homeType, int breedingSeconds, int chance, float before, ActiveModifiers modifiers)
{
    private const int LeastXp = 50, MostPity = 10, PityCap = 75;

    /// <summary>Twice as much while a breeding event favours the species.</summary>
    public int Xp => LeastXp * Math.Max(1, (int)MathF.Floor((float)breedingSeconds / Math.Max(1, chance) / 500))
        * (modifiers.FavourFor(species, homeType) is null ? 1 : 2);

    /// <summary>
    /// The percentage points that its next breeding has more. A species whose chance is high anyway is held back by them a little.
    /// </summary>
    public int Pity => Math.Min((int)before + Math.Min(MostPity, chance), PityCap - chance);

    public Tally[] Counted => Tallies.BredInVain(species, Pity);
}
