using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Placing;

namespace Halvorn.Fennic.Rules.Terrain;

/// <summary>Where the land of a park may be painted, and what that costs. It is painted and paid for block by block.</summary>
public static class Painting
{
    /// <summary>The cells across a block.</summary>
    public const int BlockSize = 2;

    public const string BasePriceConstant = "base_terrain_price";

    /// <summary>The last cells of the harbour in the park at sea.</summary>
    private const int HarbourRight = 32, HarbourBack = 14;

    /// <summary>The first cell of the block that a cell belongs to.</summary>
    public static (int X, int Y) BlockOf(int x, int y) => (x / BlockSize * BlockSize, y / BlockSize * BlockSize);

    public static (int X, int Y)[] CellsOf((int X, int Y) block) =>
        [block, (block.X, block.Y + 1), (block.X + 1, block.Y), (block.X + 1, block.Y + 1)];

    /// <summary>The fuel for one block. Painting back what the park consists of has one price in all parks.</summary>
    public static long PriceOf(bool isBase, long listed, double basePrice) => isBase ? (long)basePrice : listed;

    /// <summary>What forbids a cell, whatever stands on it.</summary>
    public static PaintObstacle At(ParkType park, int x, int y) =>
        park == ParkType.Ocean && x <= HarbourRight && y <= HarbourBack ? PaintObstacle.Occupied : PaintObstacle.None;

    /// <summary>What a thing has against a terrain under it. Paths don't mind any.</summary>
    public static PaintObstacle Under(ParkType park, bool isEnclosure, Footing footing, string terrain) =>
        isEnclosure && park == ParkType.Ocean ? PaintObstacle.Occupied
        : footing.Suits(IsWater(terrain)) ? PaintObstacle.None
        : footing.Water ? PaintObstacle.NeedsWater
        : PaintObstacle.NeedsGround;

    public static bool IsWater(string terrain) => terrain is "terrain_water" or "terrain_terra_water" or "terrain_ocean_floor";
}
