using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>A place for a pair in the nursery.</summary>
public sealed class VOBreedingSlot
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public bool Locked { get; set; }

    [JsonProperty("template_id")]
    public string TemplateId { get; set; } = "";

    /// <summary>After a breeding it is cleaned until then.</summary>
    [JsonProperty("cleaning_time")]
    public EpochTime? CleaningTime { get; set; }

    [JsonProperty("current_breeding")]
    public VOBreedingProcess? CurrentBreeding { get; set; }

    [JsonIgnore]
    public bool IsFree => !Locked && CurrentBreeding is null && !(CleaningTime?.GetRemainingSeconds() > 0);
}
