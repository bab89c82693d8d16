using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Park.Objects;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>A sort of trough, toy, bath or shelter.</summary>
public sealed class VOEnclosureObjectTemplate : VOParkObjectTemplate
{
    [JsonProperty("allowed_enclosure_type")]
    public EnclosureType AllowedEnclosureType { get; set; }

    public EnclosureObjectType Type { get; set; }

    /// <summary>Of making a toy or a bath ready again.</summary>
    [JsonProperty("charge_price")]
    public IBasePrice? ChargePrice { get; set; }

    /// <summary>In percent.</summary>
    [JsonProperty("bonus_xp_factor")]
    public int BonusXPFactor { get; set; }

    /// <summary>It counts only in the Animal Hospital.</summary>
    [JsonProperty("needed_space")]
    public int NeededSpace { get; set; }

    /// <summary>Only shelters have any.</summary>
    public List<VOUpgradeTemplate>? Upgrades { get; set; }
}
