using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>A place for a pair that a nursery comes with or that can be bought.</summary>
public sealed class VOBreedingSlotTemplate
{
    [JsonProperty("_id")]
    public string Id { get; set; } = "";

    [JsonProperty("initially_unlocked")]
    public bool InitiallyUnlocked { get; set; }
}
