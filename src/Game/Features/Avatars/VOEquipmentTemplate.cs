/*
 * Holds the "avatar_info" of a product as the JSON gives it, and mixes its two colour tables into
 * paints whenever they are asked for.
 */
using Halvorn.Engine.Modelling;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rules.Avatars;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Avatars;

/// <inheritdoc/>
public sealed class VOEquipmentTemplate : IEquipmentTemplate
{
    /// <summary>
    /// Not in the JSON: AvatarManager.GetExtensionData sets it after reading.
    /// </summary>
    [JsonIgnore]
    public IProductTemplate ProductTemplate { get; set; } = null!;

    [JsonProperty("equipment_type")]
    public EquipmentType Type { get; set; }

    [JsonProperty("equipment_group_id")]
    public string GroupId { get; set; } = "";

    /// <summary>Red, green and blue from 0 to 255, by "r", "g" and "b".</summary>
    [JsonProperty("base_color")]
    public Dictionary<string, int> BaseBackendColor { get; set; } = [];

    /// <inheritdoc cref="BaseBackendColor"/>
    [JsonProperty("shadow_color")]
    public Dictionary<string, int> ShadowBackendColor { get; set; } = [];

    [JsonIgnore]
    public Paint BaseColor => Mix(BaseBackendColor);

    [JsonIgnore]
    public Paint ShadowColor => Mix(ShadowBackendColor);

    /// <summary>
    /// Red takes bits 16 to 23, green 8 to 15 and blue 0 to 7: 255, 128 and 0 give 0xFF8000. All
    /// three letters must be there, or the lookup throws.
    /// </summary>
    private static Paint Mix(Dictionary<string, int> colour) => colour["r"] << 16 | colour["g"] << 8 | colour["b"];
}
