using Halvorn.Core.Cells;
using Halvorn.Core.Entities;

namespace Halvorn.Core.Spatial;

/// <summary>
/// The place and shape of a thing that stands on the grid and can be moved, turned and reshaped. The cells that it covers are always
/// at hand.
/// </summary>
public sealed class SpatialModule(GameEntity owner) : SpatialModuleBase<SpatialModule>(owner), ISpatialModule
{
    /// <summary>What it covered before the latest change.</summary>
    private readonly List<Cell> remembered = [];

    private float rotation;

    public CellSet LocalCells { get; private set; } = new(0, 0, 0, 0);
    public CellSet OccupiedCells { get; } = new(0, 0, 0, 0);

    /// <summary>Of all that it covers: an enclosure may have grown beyond its anchor.</summary>
    public Cell CenterCell => OccupiedCells.Count == 0 ? Cell
        : Cell.GetCell(OccupiedCells.Bounds.X + OccupiedCells.Bounds.Width / 2, OccupiedCells.Bounds.Y + OccupiedCells.Bounds.Height / 2);

    /// <summary>Between -360 and 360. The top left cell of the turned shape stays on the anchor.</summary>
    public float Rotation
    {
        get => rotation;
        set
        {
            var old = rotation;
            rotation = value % 360;
            if (rotation == old) return;
            Remember();
            CoverTurned();
            TellRotated(rotation - old);
        }
    }

    private double Radians => rotation * Math.PI / 180;

    public bool Occupies(Cell cell) => OccupiedCells.Contains(cell);

    public void SilentMoveTo(float x, float y) => Place(x, y);
    public void MoveTo(Cell cell) => MoveTo(cell.X, cell.Y);
    public void MoveTo(float x, float y) => Follow(Place(x, y));
    public void Move(float dx, float dy) => Follow(Shift(dx, dy));

    public void Init(float x, float y, CellSet localOccupiedCells)
    {
        var old = Place(x, y);
        Remember();
        LocalCells = localOccupiedCells;
        LocalCells.TranslatedCopyTo(Cell.X, Cell.Y, OccupiedCells);
        StateRevision++;
        var now = Cell;
        foreach (var listener in Owner.GetModules<ISpatialStateListener>())
        {
            listener.OnSpatialMoved(old, now, remembered);
            listener.OnDeformed(remembered);
        }
    }

    public void Reset(float x, float y, CellSet localOccupiedCells)
    {
        var old = Place(x, y);
        Remember();
        var deformed = !LocalCells.HasSameShape(localOccupiedCells, ignoreTranslation: false);
        if (deformed) LocalCells = localOccupiedCells;
        if (deformed || Cell != old) Cover();
        if (deformed) TellDeformed();
        TellMoved(old, remembered);
    }

    /// <summary>Turns the covered cells about a point of the park, in degrees. The anchor goes to their top left cell.</summary>
    public void RotateAround(float rotX, float rotY, float rotation)
    {
        Remember();
        OccupiedCells.RotateAround(rotX, rotY, rotation * Math.PI / 180);
        this.rotation = (this.rotation + rotation) % 360;
        Cell = OccupiedCells.GetTopLeftCell();
        TellRotated(rotation);
    }

    public void AddGlobalOccupiedCells(CellSet cells) => Reshape(cells, static (shape, change) => shape.Merge(change));
    public void RemoveGlobalOccupiedCells(CellSet cells) => Reshape(cells, static (shape, change) => shape.Remove(change));

    private void Reshape(CellSet cells, Action<CellSet, CellSet> change)
    {
        var corner = OccupiedCells.GetTopLeftCell();
        Remember();
        change(OccupiedCells, cells);

        var turnedCorner = rotation == 0 ? Cell.Empty : LocalCells.RotatedAround(0, 0, Radians).GetTopLeftCell();
        var local = cells.Translated(turnedCorner.X - Cell.X, turnedCorner.Y - Cell.Y);
        local.RotateAround(0, 0, -Radians);
        change(LocalCells, local);

        // Unturned, the anchor may lie anywhere in the shape; turned, it is always its corner.
        var newCorner = OccupiedCells.GetTopLeftCell();
        if (rotation != 0) Cell = Cell.Translated(newCorner.X - corner.X, newCorner.Y - corner.Y);
        TellDeformed();
    }

    private void Remember()
    {
        remembered.Clear();
        foreach (var cell in OccupiedCells) remembered.Add(cell);
    }

    private void Follow(Cell old)
    {
        if (Cell == old) return;
        Remember();
        Cover();
        TellMoved(old, remembered);
    }

    private void Cover()
    {
        if (rotation == 0) LocalCells.TranslatedCopyTo(Cell.X, Cell.Y, OccupiedCells);
        else CoverTurned();
    }

    private void CoverTurned()
    {
        LocalCells.RotatedAroundCopyTo(0, 0, Radians, OccupiedCells);
        var corner = OccupiedCells.GetTopLeftCell();
        OccupiedCells.Translate(Cell.X - corner.X, Cell.Y - corner.Y);
    }

    private void TellRotated(float by)
    {
        StateRevision++;
        foreach (var listener in Owner.GetModules<ISpatialStateListener>()) listener.OnSpatialRotated(remembered, by);
    }

    private void TellDeformed()
    {
        StateRevision++;
        foreach (var listener in Owner.GetModules<ISpatialStateListener>()) listener.OnDeformed(remembered);
    }
}
