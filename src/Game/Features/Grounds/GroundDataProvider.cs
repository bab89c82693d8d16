using Halvorn.Core.Entities;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Grounds;

/// <summary>Ties a tile of a path to what the server stores of it.</summary>
public sealed class GroundDataProvider(GameEntity owner, VOGroundTemplate template, VOGround data)
    : ParkObjectDataProvider<VOGroundTemplate, VOGround>(owner, template, data, GameEntityTypeZaz.GROUNDS)
{
    public override string CreateAction => "createGround";
    protected override string UpdateAction => "updateGround";
    protected override string DefaultRemovalAction => "removeGround";
}
