using Halvorn.Core.Cells;
using Halvorn.Core.Entities;

namespace Halvorn.Core.Spatial;

/// <summary>What every spatial module has: an anchor cell, an offset inside it, and listeners among the modules of its entity.</summary>
public abstract class SpatialModuleBase<TSelf>(GameEntity owner) : InstanceCounted<TSelf>
{
    private float offsetX, offsetY;

    public GameEntity Owner { get; set; } = owner;
    public Cell Cell { get; protected set; } = Cell.Empty;
    public int StateRevision { get; protected set; }
    public float X => Cell.X + offsetX;
    public float Y => Cell.Y + offsetY;
    public float Scale { get; set; } = 1;

    public IEnumerable<Cell> ToGlobal(IEnumerable<Cell> cells) => cells.Select(ToGlobal);
    public Cell ToGlobal(Cell cell) => cell.Translated(Cell);
    public IEnumerable<Cell> ToLocal(IEnumerable<Cell> cells) => cells.Select(ToLocal);
    public Cell ToLocal(Cell cell) => cell.Translated(-Cell.X, -Cell.Y);

    /// <summary>Takes this place and returns the anchor that it had.</summary>
    protected Cell Place(float x, float y)
    {
        var old = Cell;
        int column = (int)MathF.Floor(x), row = (int)MathF.Floor(y);
        (offsetX, offsetY) = (x - column, y - row);
        Cell = Cell.GetCell(column, row);
        return old;
    }

    /// <summary>Goes this far and returns the anchor that it had.</summary>
    protected Cell Shift(float dx, float dy)
    {
        var old = Cell;
        (offsetX, offsetY) = (offsetX + dx, offsetY + dy);
        float x = X, y = Y;
        int column = (int)MathF.Floor(x), row = (int)MathF.Floor(y);
        // Within its cell it keeps the exact offset, or small steps would drown in large coordinates.
        if (column != old.X) offsetX = x - column;
        if (row != old.Y) offsetY = y - row;
        Cell = Cell.GetCell(column, row);
        return old;
    }

    /// <summary>Nothing to tell if the anchor is the same.</summary>
    protected void TellMoved(Cell old, IEnumerable<Cell> oldCells)
    {
        var now = Cell;
        if (old == now) return;
        StateRevision++;
        foreach (var listener in Owner.GetModules<ISpatialStateListener>()) listener.OnSpatialMoved(old, now, oldCells);
    }
}
