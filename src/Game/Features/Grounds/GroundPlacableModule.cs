using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Rules.Placing;

namespace Halvorn.Fennic.Features.Grounds;

/// <summary>Says where a tile may be laid: also on litter, and on a tile of another sort.</summary>
public class GroundPlacableModule(GameEntity entity) : GenericEntityPlacableModule(entity)
{
    /// <summary>The row that it belongs to takes the place of an old path.</summary>
    public bool Repaves { get; set; }

    protected override PlacementRule Rule => PlacementRule.Path;

    /// <summary>A row doesn't run out of the gate by itself, nor over the path that it is to join.</summary>
    public override bool IsCellBlocked(Cell cell) => base.IsCellBlocked(cell) || !Site.IsUnlocked(cell.X, cell.Y)
        || !Repaves && Site.OccupantsAt(cell.X, cell.Y).HasFlag(Occupants.Path);
}
