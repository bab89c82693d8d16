using Halvorn.Core.Cells;
using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>For the mark on the cells that an enclosure is to give up. It may lie anywhere: its mode decides.</summary>
public class EnclosureExtensionRemoveModule(GameEntity entity) : GenericEntityPlacableModule(entity)
{
    protected override bool MayPlaceEntity() => true;

    protected override IEnumerable<Cell> FindInvalidCells() => [];
}
