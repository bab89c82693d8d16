using Halvorn.Fennic.App.Ids;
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
}
