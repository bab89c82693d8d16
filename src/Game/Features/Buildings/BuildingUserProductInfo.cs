/*
 * Keeps the state of a building while it is stored, so that CreateBuildingCommand can give it back
 * when the building is placed again. Matches tells whether two stored buildings are alike in all
 * of that state.
 */
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Stores;
using Halvorn.Fennic.Features.Upgrades;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>A building that has stood in a park before.</summary>
public sealed class BuildingUserProductInfo : IUserProductInfo
{
    public bool Completed { get; set; }

    public int UpgradeStage { get; set; }

    public List<VOUpgrade>? Upgrades { get; set; }

    public VOStore? StoreInfo { get; set; }

    public int TreasureChestsOpened { get; set; }

    [JsonProperty("last_treasure_chest")]
    public EpochTime? LastTreasureChestOpened { get; set; }

    /// <summary>
    /// StoreInfo is a record, so it compares by Money and MoneyCap. A missing list of upgrades
    /// equals an empty one, and the order of upgrades counts.
    /// </summary>
    public bool Matches(IUserProductInfo other) => other is BuildingUserProductInfo info
        && Completed == info.Completed && UpgradeStage == info.UpgradeStage && StoreInfo == info.StoreInfo
        && TreasureChestsOpened == info.TreasureChestsOpened && LastTreasureChestOpened == info.LastTreasureChestOpened
        && (Upgrades ?? []).SequenceEqual(info.Upgrades ?? []);
}
