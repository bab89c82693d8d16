using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Rules.Placing;

namespace Halvorn.Fennic.Park;

/// <summary>Cells as places of the world, where each is one unit wide.</summary>
public static class CellExtensions
{
    /// <summary>The corner with the lowest coordinates.</summary>
    public static Vector3 ToWorldPos(this Cell cell) => new(cell.X, 0, cell.Y);

    /// <summary>A little above the ground, so that what is drawn there is seen.</summary>
    public static Vector3 CenterWorldPos(this Cell cell) => new(cell.X + 0.5f, 0.25f, cell.Y + 0.5f);

    public static Cell FromWorldToCell(this Vector3 position) => Cell.GetCell((int)position.X, (int)position.Z);

    /// <summary>Of the cells that a thing covers, on the ground.</summary>
    public static Vector3 Middle(this ISpatialModule spatial)
    {
        var cells = spatial.OccupiedCells.Bounds;
        return new(cells.X + cells.Width / 2f, 0, cells.Y + cells.Height / 2f);
    }

    public static bool InPark(this Cell cell) => cell.Y >= PlacementRule.FirstParkRow;
}
