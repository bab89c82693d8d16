using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Breeding.Births;

/// <summary>What has come of a breeding.</summary>
public sealed class FinishedResponse
{
    [JsonProperty("success")]
    public bool Success { get; set; }

    [JsonProperty("babies")]
    public BreedingBabyData[] Babies { get; set; } = [];
}
