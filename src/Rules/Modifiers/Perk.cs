/*
 * Keys a PremiumBonus; PerkOf picks the value from class and source.
 */
namespace Halvorn.Fennic.Rules.Modifiers;

/// <summary>What the premium account can improve.</summary>
public enum Perk
{
    TicketOfficeMoney,
    StoreMoney,
    HelpAllFriendsPrice,
    ConstructionTime,
    BreedingTime,
    BreedingCooldown,
    /// <summary>
    /// AppliesTo matches this by enclosure types sold, ignoring Parks.
    /// </summary>
    BreedingChance,
    Twins,
    Triplets,
    GardenerXp,
    GarbagemanXp,
    ZookeeperXp,
    VeterinarianXp,
    AnimalCareXp,
    WateringXp,
    WasteXp,
}
