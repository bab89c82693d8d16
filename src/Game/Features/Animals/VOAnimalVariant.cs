using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>A rare colour of a species. Its chances count tenths of a percent.</summary>
public sealed class VOAnimalVariant
{
    [JsonProperty("variant_id")]
    public string VariantId { get; set; } = "";

    /// <summary>That a young one has it although its parents haven't.</summary>
    [JsonProperty("random_chance")]
    public uint RandomChance { get; set; }

    /// <summary>That parents pass it on.</summary>
    [JsonProperty("breeding_chance")]
    public uint BreedingChance { get; set; }
}
