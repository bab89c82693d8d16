using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Popularity;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>A species.</summary>
public sealed class VOAnimalTemplate : VOParkObjectTemplate
{
    [JsonProperty("allowed_enclosure_type")]
    public EnclosureType AllowedEnclosureType { get; set; }

    [JsonProperty("needs_info")]
    public List<VOAnimalNeed> Needs { get; set; } = [];

    /// <summary>Of its enclosure.</summary>
    [JsonProperty("needed_space")]
    public int NeededSpace { get; set; }

    /// <summary>In percent.</summary>
    [JsonProperty("breeding_chance")]
    public int BreedingChance { get; set; }

    /// <summary>Its rare colours.</summary>
    public List<VOAnimalVariant> Variants { get; set; } = [];

    /// <summary>What a grown one of level 1 adds to the park's.</summary>
    public int Popularity { get; set; }

    /// <summary>How many visitors one of the species draws.</summary>
    public int PopularityOf(VOAnimal animal) => PopularityOf(animal.Level, animal.AdultTime is not null, animal.IsHealed);

    /// <summary>How many it will draw when it leaves the warehouse.</summary>
    public int PopularityOf(AnimalUserProductInfo stored) => PopularityOf(Math.Max(1, stored.Level), stored.IsBaby, stored.IsBoosted);

    private int PopularityOf(int level, bool baby, bool boosted) => Attraction.OfAnimal(
        Popularity, level, baby, boosted, Const.Get("animal_level_popularity_factor"), Const.Get("animal_baby_popularity_factor"),
        Const.Get("rehab_popularity_factor"));
}
