using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Rules.Needs;

/// <summary>Says what it brings and what is counted when a need is met: of all in an enclosure, or of one patient.</summary>
/// <param name="home">Where they live.</param>
/// <param name="animals">Who had the need.</param>
/// <param name="need">Such as "food" or "pet_rehab".</param>
/// <param name="option">What they were given.</param>
/// <param name="constants">The game's numbers by their names.</param>
public sealed class CareDeed(
    ICaredHome home, IReadOnlyList<ICaredAnimal> animals, string need, PriceOptionType option, Func<string, double> constants)
{
    /// <summary>Before all bonuses. A player who pays to skip the work gets only this.</summary>
    public int PlainXp => animals.Sum(animal => NeedXp.ByOption(XpOf(animal), need, option));

    /// <summary>What stands in for the player's choice when he pays to skip the work.</summary>
    public static PriceOptionType OptionAtOnce(string need) => need is "play" or "care" ? PriceOptionType.Free : PriceOptionType.Premium;

    /// <summary>What a player gets who does the work himself.</summary>
    public CareReward Reward(ActiveModifiers modifiers) =>
        CareReward.Of(PlainXp, need, home, animals, animals.FirstOrDefault()?.EnclosureType ?? home.Type, modifiers, constants);

    /// <summary>What an object that has done the work keeps for the player.</summary>
    public int XpThrough(CareObject used) => NeedXp.ThroughObject(PlainXp, used.Thing.XpFactor, used.BonusPercent);

    /// <param name="park">The id of the park's template.</param>
    public Tally[] Counted(string park) => BySpecies((animal, count) => need switch
    {
        "food" or "food_rehab" => Tallies.Fed(animal.Species, home.Type, $"{option}", count),
        "heal_rehab" => Tallies.Healed(animal.Species, home.Type, $"{option}", count),
        "drug_rehab" => Tallies.Drugged(animal.Species, home.Type, $"{option}", count),
        "pet_rehab" => Tallies.Petted(animal.Species, animal.EnclosureType, park),
        _ => [],
    });

    /// <summary>What is counted when an object has done the work. Whatever lies in a trough counts as the food.</summary>
    public Tally[] CountedThrough(CareObject used) => BySpecies((animal, count) => need switch
    {
        "food" => Tallies.Fed(animal.Species, home.Type, $"{new Charging(constants).FoodIn(used.Thing)}", count),
        "food_rehab" => Tallies.PatientFedAtTrough(animal.Species, $"{new Charging(constants).FoodIn(used.Thing)}"),
        _ => [],
    });

    /// <summary>What is counted when staff has done it by hand.</summary>
    public Tally[] CountedForStaff() =>
        BySpecies((animal, count) => need == "food" ? Tallies.Fed(animal.Species, home.Type, $"{option}", count) : []);

    private int XpOf(ICaredAnimal animal) => animal.IsHealed && !home.IsHospital
        ? NeedXp.Boosted(animal.NeedOf(need).Xp, (float)constants("rehab_xp_factor"))
        : animal.NeedOf(need).Xp;

    private Tally[] BySpecies(Func<ICaredAnimal, int, Tally[]> more) =>
    [
        .. animals.GroupBy(static animal => animal.Species).SelectMany(species =>
            Tallies.NeedFulfilled(species.Key, need, species.Count()).Concat(more(species.First(), species.Count()))),
    ];
}
