namespace Halvorn.Core.Tiles;

/// <summary>
/// A cell of an area, with the sides at which the area ends. The names see the grid as a diamond: north is toward smaller X and
/// larger Y.
/// </summary>
public sealed class Tile(int cellX, int cellY, int transitionType)
{
    public const int CENTRAL = 0;
    public const int CORNER_N = EDGE_NW | EDGE_NE;
    public const int CORNER_E = EDGE_NE | EDGE_SE;
    public const int CORNER_S = EDGE_SE | EDGE_SW;
    public const int CORNER_W = EDGE_SW | EDGE_NW;

    // Only a tile without an edge has tips: there, the area ends at a corner alone.
    public const int TIP_N = 16;
    public const int TIP_E = 32;
    public const int TIP_S = 64;
    public const int TIP_W = 128;

    public const int EDGE_NE = 2;
    public const int EDGE_SE = 4;
    public const int EDGE_SW = 8;
    public const int EDGE_NW = 1;

    private const int Edges = EDGE_NE | EDGE_SE | EDGE_SW | EDGE_NW;

    public int x = cellX;
    public int y = cellY;
    public int type = transitionType;

    public bool isEdge => type is EDGE_NE or EDGE_SE or EDGE_SW or EDGE_NW;
    public bool isTip => type != 0 && (type & Edges) == 0;

    /// <summary>Also true for inner tiles and for some with several tips: take those out first where it matters.</summary>
    public bool isCorner => type % 3 == 0;
}
