/*
 * Carries a stored building's upgrades, till and chest state from BuildingKind.Remember to Begin.
 * Matches tells whether two are alike enough to count as the same, and Joined then settles the
 * till: 500 and 200 become 200.
 */
using Halvorn.Fennic.Server.Features.Stores;
using Halvorn.Fennic.Server.Features.Upgrades;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Buildings;

/// <summary>A building that has stood in a park before.</summary>
internal sealed record BuildingUserProductInfo : ProductInfo
{
    /// <summary>
    /// When false, Begin gives the building its construction time again.
    /// </summary>
    public bool Completed { get; init; } = true;
    public int UpgradeStage { get; init; }
    public List<Upgrade>? Upgrades { get; init; }
    public StoreTill? StoreInfo { get; init; }
    public int TreasureChestsOpened { get; init; }
    public DateTimeOffset? LastTreasureChest { get; init; }

    /// <summary>
    /// Missing upgrades equal an empty list and a missing till holds 0, but the caps must be equal,
    /// so a store never matches a building without a till.
    /// </summary>
    public override bool Matches(ProductInfo other) => other is BuildingUserProductInfo building
        && (Completed, UpgradeStage, TreasureChestsOpened) == (building.Completed, building.UpgradeStage, building.TreasureChestsOpened)
        && Upgrade.AreAlike(Upgrades ?? [], building.Upgrades ?? [])
        && StoreInfo?.MoneyCap == building.StoreInfo?.MoneyCap && AreNear(StoreInfo?.Money ?? 0, building.StoreInfo?.Money ?? 0)
        && AreNear(LastTreasureChest?.ToUnixTimeSeconds() ?? 0, building.LastTreasureChest?.ToUnixTimeSeconds() ?? 0);

    /// <summary>The lower till counts: what was taken too much out of one is still owed.</summary>
    public override ProductInfo Joined(ProductInfo other) =>
        other is BuildingUserProductInfo { StoreInfo: { } till } && till.Money < StoreInfo?.Money ? this with { StoreInfo = till } : this;
}
