/*
 * Plain data that describes a kind of enclosure object and is read from JSON.
 */
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Park.Objects;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>A sort of trough, toy, bath or shelter.</summary>
public sealed class VOEnclosureObjectTemplate : VOParkObjectTemplate
{
    /// <summary>
    /// The attribute fixes the JSON key, so renaming the property doesn't change it.
    /// </summary>
    [JsonProperty("allowed_enclosure_type")]
    public EnclosureType AllowedEnclosureType { get; set; }

    public EnclosureObjectType Type { get; set; }

    /// <summary>In percent.</summary>
    [JsonProperty("bonus_xp_factor")]
    public int BonusXPFactor { get; set; }

    /// <summary>
    /// Can be null, so check before looping.
    /// </summary>
    public List<VOUpgradeTemplate>? Upgrades { get; set; }
}
