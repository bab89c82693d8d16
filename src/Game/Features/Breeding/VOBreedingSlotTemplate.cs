using Halvorn.Fennic.Economy.Prices;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>A place for a pair that a nursery comes with or that can be bought.</summary>
public sealed class VOBreedingSlotTemplate
{
    [JsonProperty("_id")]
    public string Id { get; set; } = "";

    /// <summary>The player's level from which it has its usual price.</summary>
    public int MinLevel { get; set; }

    public bool InitiallyUnlocked { get; set; }

    /// <summary>None for those that are there from the start.</summary>
    public IBasePrice? UnlockPrice { get; set; }
}
