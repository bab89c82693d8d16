/*
 * Keeps the upgrades of a stored enclosure object, so that they can be restored when it is placed
 * again.
 */
using Halvorn.Fennic.Server.Features.Upgrades;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Enclosures;

/// <summary>A shelter with what it has been upgraded to.</summary>
internal sealed record EnclosureObjectUserProductInfo(int UpgradeStage, List<Upgrade> Upgrades) : ProductInfo
{
    /// <summary>
    /// AreAlike compares the upgrades themselves, where record equality would compare the lists by
    /// reference.
    /// </summary>
    public override bool Matches(ProductInfo other) =>
        other is EnclosureObjectUserProductInfo thing && UpgradeStage == thing.UpgradeStage && Upgrade.AreAlike(Upgrades, thing.Upgrades);
}
