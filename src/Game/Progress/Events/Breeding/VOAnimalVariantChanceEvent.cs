/*
 * Holds the chances of one colour as read from JSON.
 */
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <inheritdoc cref="IAnimalVariantChanceEvent"/>
[JsonObject(MemberSerialization.OptIn)]
public sealed class VOAnimalVariantChanceEvent : IAnimalVariantChanceEvent
{
    [JsonProperty("variant_id")] public string AnimalVariantId { get; set; } = "";
    [JsonProperty] public uint RandomChance { get; set; }
    [JsonProperty] public uint BreedingChance { get; set; }
    /// <summary>
    /// Names the class in the JSON, matching the name that EventVariantChanceConverter compares
    /// with before it creates an entry.
    /// </summary>
    [JsonProperty] public string Type => nameof(VOAnimalVariantChanceEvent);
}
