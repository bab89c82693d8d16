using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rules.Modifiers;

/// <summary>The premium account improves something.</summary>
/// <param name="Perk">What.</param>
/// <param name="Percent">By how much.</param>
/// <param name="EnclosureType">Where, for breeding and for animal care.</param>
/// <param name="Parks">None stands for all.</param>
public sealed record PremiumBonus(Perk Perk, int Percent, string? EnclosureType = null, IReadOnlyList<ParkType>? Parks = null) : Modifier
{
    /// <summary>What an account has at a level: of bonuses that are alike only the first, and the higher levels come first.</summary>
    /// <param name="templates">Each with its steps.</param>
    public static List<T> UpToLevel<T>(IEnumerable<IEnumerable<(int Level, T Bonus)>> templates, int level, Func<T, T, bool> alike)
    {
        List<T> reached = [];
        foreach (var steps in templates)
        foreach (var (_, bonus) in steps.Where(step => step.Level <= level).OrderByDescending(static step => step.Level))
        {
            if (!reached.Exists(listed => alike(listed, bonus))) reached.Add(bonus);
        }
        return reached;
    }

    /// <summary>What the content means by a bonus's class and source.</summary>
    public static Perk PerkOf(string type, string source) => (type, source.ToLowerInvariant()) switch
    {
        ("PremiumAccountBalanceBonus", "ticketoffice") => Perk.TicketOfficeMoney,
        ("PremiumAccountBalanceBonus", "store") => Perk.StoreMoney,
        ("PremiumAccountBalanceBonus", "helpallfriends") => Perk.HelpAllFriendsPrice,
        ("PremiumAccountDurationBonus", "constructiontime") => Perk.ConstructionTime,
        ("PremiumAccountDurationBonus", "breeding") => Perk.BreedingTime,
        ("PremiumAccountDurationBonus", "breedingcooldown") => Perk.BreedingCooldown,
        ("PremiumAccountBreedingBonus", "enclosure") => Perk.BreedingChance,
        ("PremiumAccountBreedingBonus", "twins") => Perk.Twins,
        ("PremiumAccountBreedingBonus", "triplets") => Perk.Triplets,
        ("PremiumAccountXpBonus", "gardener") => Perk.GardenerXp,
        ("PremiumAccountXpBonus", "garbageman") => Perk.GarbagemanXp,
        ("PremiumAccountXpBonus", "zookeeper") => Perk.ZookeeperXp,
        ("PremiumAccountXpBonus", "veterinarian") => Perk.VeterinarianXp,
        ("PremiumAccountXpBonus", "playcarefood") => Perk.AnimalCareXp,
        ("PremiumAccountXpBonus", "waterplant") => Perk.WateringXp,
        ("PremiumAccountXpBonus", "collectwaste") => Perk.WasteXp,
        _ => throw new ArgumentException($"A {type} has no source \"{source}\"."),
    };

    public static bool Includes(IReadOnlyList<ParkType>? parks, ParkType park) => parks is null or [] || parks.Contains(park);

    /// <summary>They improve the same thing in the same places, by however much.</summary>
    public bool IsLike(PremiumBonus other) => Perk == other.Perk
        && (Parks is null ? other.Parks is null : other.Parks?.Count == Parks.Count && other.Parks.All(Parks.Contains))
        && (Perk is not (Perk.BreedingChance or Perk.Twins or Perk.Triplets or Perk.AnimalCareXp)
            || string.Equals(EnclosureType, other.EnclosureType, StringComparison.OrdinalIgnoreCase));

    /// <summary>A better chance in a type of enclosure holds in every park that sells the type.</summary>
    public bool AppliesTo(ParkType park, IEnumerable<string> enclosureTypesSold) => Perk == Perk.BreedingChance
        ? enclosureTypesSold.Contains(EnclosureType, StringComparer.OrdinalIgnoreCase)
        : Includes(Parks, park);
}
