using System.Numerics;
using Halvorn.Core.Cells;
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

    public static bool InPark(this Cell cell) => cell.Y >= PlacementRule.FirstParkRow;
}
