/*
 * Describes one species, with its times given in whole minutes. Nursery looks up Popularity by Id
 * to work out the reward for a grown animal.
 */
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Animals;

/// <summary>A species in the table "species".</summary>
internal sealed record SpeciesRow(
    string Id, int Level, string EnclosureType, string Food, int NeededSpace, int MaxMates, int Popularity, int GrowMinutes,
    int FoodMinutes, int CareMinutes, int PlayMinutes, int FoodXp, int CareXp, int PlayXp, int FoodPrice, int PlacementXp,
    int BreedingChance, int BreedingMinutes, int BreedingCooldownMinutes, Price BreedingPrice, long FodderPrice, long PremiumFodderPrice,
    int LairStage, IReadOnlyList<string> Variants) : IObjectTemplate
{
    /// <summary>
    /// Turns the minutes into a time span, so 90 become an hour and a half.
    /// </summary>
    public TimeSpan GrowDuration => TimeSpan.FromMinutes(GrowMinutes);
}
