using Halvorn.Core.Entities;
using Halvorn.Fennic.Input.ContextMenus;

namespace Halvorn.Fennic.Features.Buildings.Houses;

/// <summary>For the terrarium, the aquarium and the night house. They can be put away, but never sold: animals live in them.</summary>
public class TerraBuildingDataProvider(GameEntity owner, VOBuildingTemplate template, VOBuilding data)
    : BuildingDataProvider(owner, template, data)
{
    public override IEnumerable<ContextMenuButtonConfig> GetButtonConfig() => [RemoveButton];
}
