using Newtonsoft.Json;

namespace Halvorn.Fennic.Debug.LevelDesign;

/// <summary>What the player finds in a thing of a park that was laid out by hand.</summary>
public sealed class ContainedItem
{
    [JsonProperty("product_id")]
    public string Identifier { get; set; } = "";

    [JsonProperty("amount")]
    public int Amount { get; set; }

    [JsonProperty("collected")]
    public bool Collected { get; set; }
}
