using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>A sort of trough, toy, bath or shelter.</summary>
public sealed class VOEnclosureObjectTemplate : VOParkObjectTemplate
{
    public EnclosureType AllowedEnclosureType { get; set; }

    public EnclosureObjectType Type { get; set; }

    /// <summary>Of making a toy or a bath ready again.</summary>
    public IBasePrice? ChargePrice { get; set; }

    /// <summary>In percent.</summary>
    public int BonusXPFactor { get; set; }

    /// <summary>It counts only in the Animal Hospital.</summary>
    public int NeededSpace { get; set; }

    /// <summary>Only shelters have any.</summary>
    public List<VOUpgradeTemplate>? Upgrades { get; set; }
}
