using Halvorn.Core.Entities;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>Ties a building to what the server stores of it.</summary>
public sealed class BuildingDataProvider(GameEntity owner, VOBuildingTemplate template, VOBuilding data)
    : ParkObjectDataProvider<VOBuildingTemplate, VOBuilding>(owner, template, data, GameEntityTypeZaz.BUILDINGS)
{
    public override string CreateAction => "createBuilding";
    protected override string UpdateAction => "updateBuilding";
    protected override string RemovalAction => "removeBuilding";
}
