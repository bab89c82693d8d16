using Halvorn.Fennic.Features.Items;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Input.Construction;

/// <inheritdoc/>
public sealed class VOConstructionPlan : IConstructionPlan
{
    [JsonProperty("object_id")]
    public string ObjectId { get; set; } = "";

    [JsonProperty("variant_id")]
    public string? VariantId { get; set; }

    [JsonProperty("construction_type")]
    public ConstructionCategory Category { get; set; }

    [JsonProperty("placement_xp")]
    public int PlacementXp { get; set; }

    [JsonIgnore]
    public IProductTemplate ProductTemplate { get; set; } = null!;
}
