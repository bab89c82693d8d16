using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>An animal in a park.</summary>
public sealed class VOAnimal : VOParkObject
{
    /// <summary>Its species.</summary>
    public string animal_id { get; set; } = "";

    /// <summary>The enclosure that it lives in.</summary>
    [JsonProperty("enclosure_instance_id")]
    public string? EnclosureInstanceId { get; set; }

    /// <summary>When the baby will be grown up; none for adults.</summary>
    [JsonProperty("adult_time")]
    public EpochTime? AdultTime { get; set; }

    public Gender Gender { get; set; }
    public int Level { get; set; }

    [JsonProperty("is_shiny")]
    public bool IsShiny { get; set; }

    /// <summary>Once a patient of the Animal Hospital, and well again.</summary>
    [JsonProperty("is_healed")]
    public bool IsHealed { get; set; }

    /// <summary>When each need of a patient is due.</summary>
    public Dictionary<NeedType, EpochTime> Needs { get; set; } = [];

    /// <summary>Healed animals bring more, but not in the hospital itself.</summary>
    [JsonIgnore]
    public bool IsBoosted => IsHealed && BaseParkManager.CurrentParkType != ParkType.Rehab;

    public override string TemplateId { get => animal_id; set => animal_id = value; }
}
