using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Popularity;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>A species. Its times are seconds.</summary>
public sealed class VOAnimalTemplate : VOParkObjectTemplate
{
    /// <summary>Of its enclosure.</summary>
    public int NeededSpace { get; set; }

    /// <summary>How many of them get along in one enclosure.</summary>
    public int MaxMates { get; set; }

    public EnclosureType AllowedEnclosureType { get; set; }

    [JsonProperty("needs_info")]
    public List<VOAnimalNeed> Needs { get; set; } = [];

    /// <summary>What a grown one of level 1 adds to the park's.</summary>
    public int Popularity { get; set; }

    public AnimalFoodType FoodType { get; set; }

    /// <summary>How long one is a baby.</summary>
    public int GrowDuration { get; set; }

    /// <summary>In percent.</summary>
    public int BreedingChance { get; set; }

    public int BreedingDuration { get; set; }

    public IBasePrice? BreedingPrice { get; set; }

    /// <summary>How long the parents rest afterwards.</summary>
    public int BreedingCooldown { get; set; }

    public uint DefaultFodderPrice { get; set; }

    public uint PremiumFodderPrice { get; set; }

    /// <summary>How far the shelter must be built before they breed.</summary>
    public int RequiredLairLevel { get; set; }

    /// <summary>Its rare colours.</summary>
    public List<VOAnimalVariant> Variants { get; set; } = [];

    /// <returns>None if the species hasn't got that need.</returns>
    public VOAnimalNeed? NeedOf(NeedType type)
    {
        foreach (var need in Needs)
            if (need.NeedType == type) return need;
        return null;
    }

    /// <summary>As the rules know it.</summary>
    public Lodger ToLodger() =>
        new($"{Id}", $"{AllowedEnclosureType}".ToLowerInvariant(), NeededSpace, MaxMates, NeedOf(NeedType.Play)?.ToCareNeed());

    /// <summary>How many visitors one of the species draws.</summary>
    public int CalculatePopularity(bool isBaby, bool isBoosted, int level) => Attraction.OfAnimal(
        Popularity, level, isBaby, isBoosted, Const.Get("animal_level_popularity_factor"), Const.Get("animal_baby_popularity_factor"),
        Const.Get("rehab_popularity_factor"));

    /// <summary>How many it draws in a park that isn't on screen.</summary>
    public int PopularityOf(VOAnimal animal) => CalculatePopularity(animal.AdultTime is not null, animal.IsHealed, animal.Level);

    /// <summary>How many it will draw when it leaves the warehouse.</summary>
    public int PopularityOf(AnimalUserProductInfo stored) =>
        CalculatePopularity(stored.IsBaby, stored.IsBoosted, Math.Max(1, stored.Level));

    public int CalculateGrowUpRewardXp(int level) => new Growing(Const.Number).RewardXp(Popularity, level);
}
