using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Breeding.Births;

/// <summary>A newborn in the warehouse.</summary>
public sealed class BreedingBabyData
{
    /// <summary>The stack that it shares with its like.</summary>
    [JsonProperty("product_id")]
    public MongoId ProductId { get; set; } = null!;

    /// <summary>Its species and colour.</summary>
    [JsonProperty("product_template_id")]
    public string ProductTemplateId { get; set; } = "";

    [JsonProperty("level")]
    public int Level { get; set; }

    [JsonProperty("is_shiny")]
    public bool IsShiny { get; set; }
}
