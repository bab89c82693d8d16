using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>A sort of enclosure.</summary>
public sealed class VOEnclosureTemplate : VOParkObjectTemplate, IConstructionTemplate
{
    public EnclosureType Type { get; set; }

    /// <summary>For animals, before it is extended.</summary>
    public int Space { get; set; }

    [JsonProperty("construction_time")]
    public int ConstructionTime { get; set; }

    /// <summary>The parks in which several species live in it together.</summary>
    [JsonProperty("shared_in_park")]
    public List<ParkType>? SharedInPark { get; set; }

    [JsonIgnore]
    public bool SharedInCurrentPark => SharedInPark?.Contains(BaseParkManager.CurrentParkType) == true;
}
