using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>Ties a building to what the server stores of it.</summary>
public class BuildingDataProvider : ParkObjectDataProvider<VOBuildingTemplate, VOBuilding>
{
    private static int instanceCount;

    public BuildingDataProvider(GameEntity owner, VOBuildingTemplate template, VOBuilding data)
        : base(owner, template, data, GameEntityTypeZaz.BUILDINGS) => Interlocked.Increment(ref instanceCount);

    ~BuildingDataProvider() => Interlocked.Decrement(ref instanceCount);

    /// <summary>How many are in memory. It tells developers whether parks that were left are really gone.</summary>
    public static int InstanceCount => instanceCount;

    public BuildingType? BuildingType => Template.BuildingType;
    public bool UnderConstruction => Data.CompletionTime is not null;

    public override string CreateAction => "createBuilding";
    protected override string UpdateAction => "updateBuilding";
    protected override string DefaultRemovalAction => "removeBuilding";

    /// <summary>A building that was never finished is as good as new.</summary>
    public override IUserProductInfo? GetUserProductInfo() => UnderConstruction ? null : new BuildingUserProductInfo
    {
        Completed = true,
        UpgradeStage = Data.UpgradeStage,
        // An upgrade that is under way rests in the warehouse.
        Upgrades = Data.Upgrades?.ConvertAll(
            static upgrade => upgrade with { CompletionTime = upgrade.Finished ? upgrade.CompletionTime : null }),
        StoreInfo = Data.StoreInfo is { } till ? till with { } : null,
        TreasureChestsOpened = Data.TreasureChestsOpened,
        LastTreasureChestOpened = Data.LastTreasureChestOpened,
    };
}
