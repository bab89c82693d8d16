/*
 * Carries the stage and the upgrades of a stored shelter, and compares two such records by their
 * content.
 */
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Upgrades;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>A shelter with what it has been upgraded to.</summary>
public sealed class EnclosureObjectUserProductInfo : IUserProductInfo
{
    public int UpgradeStage { get; set; }

    public List<VOUpgrade>? Upgrades { get; set; }

    /// <summary>
    /// A missing list equals an empty one, but the same upgrades in another order do not match.
    /// </summary>
    public bool Matches(IUserProductInfo other) => other is EnclosureObjectUserProductInfo info
        && UpgradeStage == info.UpgradeStage && (Upgrades ?? []).SequenceEqual(info.Upgrades ?? []);
}
