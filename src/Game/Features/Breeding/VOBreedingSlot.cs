using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>A place for a pair in the nursery. The server knows only those that are open.</summary>
public sealed class VOBreedingSlot
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public string TemplateId { get; set; } = "";

    /// <summary>After a breeding it is cleaned until then.</summary>
    public EpochTime? CleaningTime { get; set; }

    public VOBreedingProcess? CurrentBreeding { get; set; }

    /// <summary>It has to be bought first.</summary>
    [JsonIgnore]
    public bool Locked { get; set; }

    /// <summary>The server has been asked to begin or to end a breeding in it, and hasn't answered yet.</summary>
    [JsonIgnore]
    public bool CommandPending { get; set; }

    /// <summary>The pair for which it has been asked to begin.</summary>
    [JsonIgnore]
    public VOBreedingProcess? Requested { get; set; }

    /// <summary>Who is breeding in it, or about to.</summary>
    [JsonIgnore]
    public VOBreedingProcess? Pair => CurrentBreeding ?? Requested;

    [JsonIgnore]
    public bool IsCleaned => CleaningTime?.GetRemainingSeconds() > 0;

    [JsonIgnore]
    public bool IsFree => !Locked && Pair is null && !IsCleaned;
}
