using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>A breeding, from its start until the player has seen what came of it.</summary>
public sealed class VOBreedingProcess
{
    /// <summary>When the wait is over.</summary>
    [JsonProperty("breeding_time")]
    public EpochTime BreedingTime { get; set; } = null!;

    /// <summary>Where the pair lives.</summary>
    [JsonProperty("enclosure_id")]
    public MongoId EnclosureId { get; set; } = null!;

    [JsonIgnore]
    public bool IsOver => BreedingTime.GetRemainingSeconds() < 1;
}
