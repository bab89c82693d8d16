using Halvorn.Fennic.Rules.Stores;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Upgrades;

namespace Halvorn.Fennic.Server.Features.Buildings;

/// <summary>A kind of building in the table "buildings".</summary>
internal sealed record BuildingRow(
    string Id, string BuildingType, int Width, int Height, int ConstructionMinutes, IReadOnlyList<StoreType> Sells, int MoneyCap,
    int MoneyIncrease, int BuySeconds, int WasteCap, IReadOnlyList<SlotRow> Slots, IReadOnlyList<UpgradeRow> Upgrades, int PlacementXp)
    : IObjectTemplate
{
    public (int, int) Size => (Width, Height);
    public int ConstructionSeconds => ConstructionMinutes * 60;

    /// <summary>The chest that it holds; none unless it is one.</summary>
    public string? TreasureChest => BuildingType == "treasure_chest" ? "default" : null;

    public List<UpgradeTemplate> Stages => UpgradeTemplate.AllOf(Id, Upgrades);
}
