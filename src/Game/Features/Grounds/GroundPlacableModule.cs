using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Rules.Placing;

namespace Halvorn.Fennic.Features.Grounds;

/// <summary>Says where a tile may be laid: also on litter, and on a tile of another sort.</summary>
public class GroundPlacableModule(GameEntity entity) : GenericEntityPlacableModule(entity)
{
    protected override PlacementRule Rule => PlacementRule.Path;

    /// <summary>A row that is being laid doesn't run out of the gate by itself.</summary>
    public override bool IsCellBlocked(Cell cell) => base.IsCellBlocked(cell) || !Site.IsUnlocked(cell.X, cell.Y);
}
