using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Rules.Breeding;

/// <summary>Reckons how likely a pair is to have young.</summary>
/// <param name="constants">The game's numbers by their names.</param>
/// <param name="modifiers">What holds for the player.</param>
public sealed class BreedingChances(Func<string, double> constants, ActiveModifiers modifiers)
{
    /// <param name="ofSpecies">The usual chance.</param>
    /// <param name="homeType">The type of enclosure that the species lives in.</param>
    /// <param name="enclosureType">The type of the one that the pair lives in.</param>
    /// <param name="isBuffed">That is at home in the park.</param>
    /// <param name="pity">What failures have left behind.</param>
    public PairChance Of(int ofSpecies, string homeType, string enclosureType, bool isBuffed, float pity) => new(
        ofSpecies,
        modifiers.AddedBreedingChance(homeType, ofGuild: false),
        modifiers.Bonus(Perk.BreedingChance, ofSpecies, homeType),
        modifiers.AddedBreedingChance(enclosureType, ofGuild: true),
        isBuffed ? (int)PercentUtil.GetBonusOnly(ofSpecies, 100 + (int)Math.Round(constants("buffed_park_xp_breed"))) : 0,
        (int)pity);
}
