using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Placing;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>For decorations and the buildings of features, which may stand before the entrance too.</summary>
public class ParkEntrancePlacableModule(GameEntity entity) : GenericEntityPlacableModule(entity)
{
    protected override PlacementRule Rule => PlacementRule.Landmark;

    /// <summary>A second nursery would do nothing, and could never be put away.</summary>
    protected override bool MayPlaceEntity()
    {
        if (Product is not null && Template is VOBuildingTemplate building
            && Park.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS).Any(other =>
                other != Entity && other.GetModule<BuildingDataProvider>()?.TemplateName == $"{building.Id}"))
            Reasons.Add(NotPlacableReason.AlreadyPlaced);
        return base.MayPlaceEntity();
    }
}
