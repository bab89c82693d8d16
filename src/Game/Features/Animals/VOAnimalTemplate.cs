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

    /// <summary>What a grown one of level 1 adds to the park's.</summary>
    public int Popularity { get; set; }

    /// <summary>How many visitors one of the species draws.</summary>
    public int PopularityOf(VOAnimal animal) => Attraction.OfAnimal(
        Popularity, animal.Level, animal.AdultTime is not null, animal.IsHealed, Const.Get("animal_level_popularity_factor"),
        Const.Get("animal_baby_popularity_factor"), Const.Get("rehab_popularity_factor"));
}
