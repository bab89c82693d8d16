using Halvorn.Core.Entities;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>Ties debris to what the server stores of it.</summary>
public sealed class DebrisDataProvider(GameEntity owner, VODebrisTemplate template, VODebris data)
    : ParkObjectDataProvider<VODebrisTemplate, VODebris>(owner, template, data, GameEntityTypeZaz.DEBRIS)
{
    protected override string DefaultRemovalAction => "removeDebris";
}
