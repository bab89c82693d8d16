using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Rules.Needs;

/// <summary>The experience for looking after animals with its bonuses, each reckoned from all that stands before it.</summary>
/// <param name="Plain">Without any bonus.</param>
/// <param name="OfEvent">What the best of the running events adds.</param>
/// <param name="OfPark">What it adds that the enclosure stands in its home region.</param>
/// <param name="OfPremium">What the premium account adds.</param>
public sealed record CareReward(int Plain, int OfEvent, int OfPark, int OfPremium)
{
    public int Total => Plain + OfEvent + OfPark + OfPremium;

    /// <summary>What the events of the player's guild promise together.</summary>
    public int GuildPercent { get; private init; }

    /// <summary>What all other events promise together.</summary>
    public int EventPercent { get; private init; }

    /// <summary>None outside the home region.</summary>
    public int? ParkPercent { get; private init; }

    public int PremiumPercent { get; private init; }

    /// <param name="xp">Without any bonus.</param>
    /// <param name="need">What it was earned by.</param>
    /// <param name="home">Where it was earned.</param>
    /// <param name="animals">An event counts if it is about any of them.</param>
    /// <param name="enclosureType">Which perk of the premium account counts.</param>
    /// <param name="modifiers">What holds for the player.</param>
    /// <param name="constants">The game's numbers by their names.</param>
    public static CareReward Of(
        int xp, string need, ICaredHome home, IEnumerable<ICaredAnimal> animals, string enclosureType, ActiveModifiers modifiers,
        Func<string, double> constants)
    {
        var kinds = animals.Select(animal => (animal.Species, home.IsHospital ? home.Type : animal.EnclosureType)).ToList();
        var guildPercent = modifiers.EventXpPercent(need, kinds, guildOnly: true);
        int? parkPercent = home.IsBuffed ? (int)Math.Round(constants("buffed_park_xp_breed"), MidpointRounding.ToEven) : null;

        var ofEvent = modifiers.EventXp(xp, need, kinds);
        var ofPark = (int)PercentUtil.GetBonusOnly(xp + ofEvent, 100 + (parkPercent ?? 0));
        return new(xp, ofEvent, ofPark, modifiers.Bonus(Perk.AnimalCareXp, xp + ofEvent + ofPark, enclosureType))
        {
            GuildPercent = guildPercent, EventPercent = modifiers.EventXpPercent(need, kinds) - guildPercent, ParkPercent = parkPercent,
            PremiumPercent = modifiers.Percent(Perk.AnimalCareXp, enclosureType),
        };
    }
}
