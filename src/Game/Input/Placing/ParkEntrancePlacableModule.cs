using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Rules.Placing;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>For decorations and the buildings of features, which may stand before the entrance too.</summary>
public class ParkEntrancePlacableModule(GameEntity entity) : GenericEntityPlacableModule(entity)
{
    protected override PlacementRule Rule => PlacementRule.Landmark;

    public override bool IsCellBlocked(Cell cell) => !Rule.Allows(Site, Footing, cell.X, cell.Y);
}
