using Halvorn.Core.Cells;
using Halvorn.Core.Entities;

namespace Halvorn.Core.Spatial;

/// <summary>Where an entity stands and which cells it covers. Modules that listen hear of each change at once.</summary>
public interface ISpatialModule : IGameEntityModule
{
    /// <summary>The anchor: local cells count from it.</summary>
    Cell Cell { get; }

    Cell CenterCell { get; }

    /// <summary>Grows with each change, so that a cache can tell whether it still holds.</summary>
    int StateRevision { get; }

    float Y { get; }
    float X { get; }

    /// <summary>In degrees, clockwise.</summary>
    float Rotation { get; set; }

    float Scale { get; set; }

    /// <summary>Changes the position alone: neither the cells follow nor does anybody hear of it.</summary>
    void SilentMoveTo(float x, float y);

    void MoveTo(Cell cell);
    void MoveTo(float x, float y);
    void Move(float dx, float dy);

    /// <summary>Gives a new entity its place and shape.</summary>
    /// <param name="localOccupiedCells">Is kept, not copied.</param>
    void Init(float x, float y, CellSet localOccupiedCells);

    /// <summary>Gives it another place and shape, and tells only of what differs.</summary>
    void Reset(float x, float y, CellSet localOccupiedCells);

    CellSet LocalCells { get; }

    /// <summary>The cells of the park that it covers.</summary>
    CellSet OccupiedCells { get; }

    bool Occupies(Cell cell);

    IEnumerable<Cell> ToGlobal(IEnumerable<Cell> cells);
    Cell ToGlobal(Cell cell);
    IEnumerable<Cell> ToLocal(IEnumerable<Cell> cells);
    Cell ToLocal(Cell cell);

    void RotateAround(float rotX, float rotY, float rotation);
    void AddGlobalOccupiedCells(CellSet cells);
    void RemoveGlobalOccupiedCells(CellSet cells);
}
