/*
 * Keeps a position through the base class, and one set of cells that doesn't follow it. Each move
 * ends in TellMoved, which gets the cell from before and this set. MoveTo by coordinates and Init
 * go through Reset, the only place where the set is exchanged.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;

namespace Halvorn.Core.Spatial;

/// <summary>The place of something that walks about or is only for show. Its cells stay behind, and it neither turns nor grows.</summary>
public sealed class SimpleSpatialModule(GameEntity owner) : SpatialModuleBase<SimpleSpatialModule>(owner), ISpatialModule
{
    private CellSet cells = new(0, 0, 0, 0);

    public Cell CenterCell => Cell;
    public float Rotation { get; set; }
    /// <summary>
    /// The same object as OccupiedCells, so a change made through one shows in the other.
    /// </summary>
    public CellSet LocalCells => cells;
    public CellSet OccupiedCells => cells;

    public bool Occupies(Cell cell) => cells.Contains(cell);

    public void MoveTo(Cell cell)
    {
        var old = Cell;
        Cell = cell;
        TellMoved(old, cells);
    }

    public void MoveTo(float x, float y) => Reset(x, y, cells);
    public void Move(float dx, float dy) => TellMoved(Shift(dx, dy), cells);
    public void Init(float x, float y, CellSet localOccupiedCells) => Reset(x, y, localOccupiedCells);

    public void Reset(float x, float y, CellSet localOccupiedCells)
    {
        cells = localOccupiedCells;
        // Place sets the position and returns the former cell; as an argument it runs before
        // TellMoved.
        TellMoved(Place(x, y), cells);
    }

    public void SilentMoveTo(float x, float y) { }
    /// <summary>
    /// Position, Rotation and cells stay as they are.
    /// </summary>
    public void RotateAround(float rotX, float rotY, float rotation) { }
    public void AddGlobalOccupiedCells(CellSet cells) { }
    public void RemoveGlobalOccupiedCells(CellSet cells) { }
}
