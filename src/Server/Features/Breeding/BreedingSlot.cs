using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Breeding;

/// <summary>A place for a pair in the nursery. The client knows only the ones that are open.</summary>
internal sealed record BreedingSlot
{
    [JsonPropertyName("_id")] public string Id { get; set; } = "";
    public string TemplateId { get; set; } = "";
    public DateTimeOffset? CleaningTime { get; set; }
    public BreedingProcess? CurrentBreeding { get; set; }
}
