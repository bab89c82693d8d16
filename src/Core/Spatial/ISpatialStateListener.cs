using Halvorn.Core.Cells;

namespace Halvorn.Core.Spatial;

/// <summary>
/// A module that hears when its entity moves, turns or changes its shape. The old cells are good until the next change: copy them to
/// keep them.
/// </summary>
public interface ISpatialStateListener
{
    void OnSpatialMoved(Cell old, Cell @new, IEnumerable<Cell> oldOccupiedCells);

    /// <param name="rotation">By how many degrees.</param>
    void OnSpatialRotated(IEnumerable<Cell> oldOccupiedCells, float rotation);

    void OnDeformed(IEnumerable<Cell> oldOccupiedCells);
}
