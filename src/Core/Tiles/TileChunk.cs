using Halvorn.Core.Cells;

namespace Halvorn.Core.Tiles;

/// <summary>
/// An area of the grid, tile by tile, that says where it ends: from this come fences, barricades and the edges of the ground.
/// </summary>
public class TileChunk(int terrainMapID)
{
    private const int Taken = -1;

    public int terrainID = terrainMapID;
    public List<Tile> tiles = [];

    /// <summary>As of the last update. Unlike the bounds of a cell set, they end at the last tile, not behind it.</summary>
    public Rectangle2D? bounds = new(0, 0, 0, 0);

    public static TileChunk buildFromSet(CellSet cells)
    {
        var chunk = new TileChunk(1);
        chunk.addTiles(cells, cells.ToArray(1), 0);
        return chunk;
    }

    /// <summary>Where the area of a cell ends, given the value that lies outside.</summary>
    public static int calcTransition(int x, int y, Array2D<int> reference, int baseMapId)
    {
        var edges = Outside(-1, 0, Tile.EDGE_NW) | Outside(0, 1, Tile.EDGE_NE) | Outside(1, 0, Tile.EDGE_SE) | Outside(0, -1, Tile.EDGE_SW);
        return edges != 0
            ? edges
            : Outside(-1, 1, Tile.TIP_N) | Outside(1, 1, Tile.TIP_E) | Outside(1, -1, Tile.TIP_S) | Outside(-1, -1, Tile.TIP_W);

        int Outside(int dx, int dy, int bit) => reference.get(x + dx, y + dy, baseMapId) == baseMapId ? bit : 0;
    }

    /// <summary>The connected areas of a map that differ from its base value.</summary>
    public static IEnumerable<TileChunk> extractChunksFromMap(
        Array2D<int> referenceMap, Array2D<int> transitionMap, int baseTerrainMapID, Rectangle2D? clipRect)
    {
        var remaining = clipRect is null
            ? referenceMap.clone()
            : referenceMap.clipped(clipRect.X, clipRect.Y, clipRect.Width, clipRect.Height);
        var chunks = new List<TileChunk>();
        // No chunk starts in the last row and column, which only end what lies before them.
        for (var y = remaining.top; y < remaining.bottom; y++)
        for (var x = remaining.left; x < remaining.right; x++)
        {
            var id = remaining.get(x, y, baseTerrainMapID);
            if (id < 0 || id == baseTerrainMapID) continue;
            var chunk = new TileChunk(id);
            chunk.extractChunk(x, y, remaining, transitionMap, id);
            chunks.Add(chunk);
        }
        return chunks;
    }

    /// <summary>Takes all that is connected with this cell out of the remaining ones.</summary>
    public void extractChunk(int x, int y, Array2D<int> remainingCells, Array2D<int> transitionMap, int chunkMapId)
    {
        Take(x, y);
        for (var i = 0; i < tiles.Count; i++)
        {
            var tile = tiles[i];
            TakeIfConnected(tile.x + 1, tile.y);
            TakeIfConnected(tile.x, tile.y + 1);
            TakeIfConnected(tile.x - 1, tile.y);
            TakeIfConnected(tile.x, tile.y - 1);
        }

        void TakeIfConnected(int x, int y)
        {
            if (remainingCells.get(x, y, 0) == chunkMapId) Take(x, y);
        }

        void Take(int x, int y)
        {
            remainingCells.set(x, y, Taken);
            tiles.Add(new(x, y, transitionMap.get(x, y, 0)));
        }
    }

    /// <summary>A list of its own with the same tiles.</summary>
    public TileChunk clone() => new(terrainID) { tiles = [.. tiles] };

    public CellSet getRimCells() => CellsOf(static tile => tile.type != Tile.CENTRAL);
    public CellSet getInnerCells() => getCellsByType(Tile.CENTRAL);
    public CellSet getCellsByType(int tileType) => CellsOf(tile => tile.type == tileType);

    /// <summary>
    /// One cell beside each edge: outside of it for the edges along X, inside for those along Y.
    /// </summary>
    public CellSet getSpotCells(bool includeCorners)
    {
        var spots = new CellSet(0, 0, 0, 0);
        foreach (var tile in tiles)
        {
            if (!includeCorners && !tile.isEdge) continue;
            AddIf(tile, Tile.EDGE_NE, 0, -1);
            AddIf(tile, Tile.EDGE_SE, 1, 0);
            AddIf(tile, Tile.EDGE_SW, 0, 1);
            AddIf(tile, Tile.EDGE_NW, -1, 0);
        }
        return spots;

        void AddIf(Tile tile, int edge, int dx, int dy)
        {
            if ((tile.type & edge) != 0) spots.Add(Cell.GetCell(tile.x + dx, tile.y + dy));
        }
    }

    public Tile? getTile(int cellX, int cellY) => tiles.Find(tile => tile.x == cellX && tile.y == cellY);

    public void translate(int x, int y)
    {
        foreach (var tile in tiles) (tile.x, tile.y) = (tile.x + x, tile.y + y);
    }

    public void removeAll(int type) => tiles = tiles.FindAll(tile => tile.type != type);

    public void removeTile(int cellX, int cellY)
    {
        if (getTile(cellX, cellY) is { } tile) tiles.Remove(tile);
    }

    public void clearBounds() => bounds = null;

    public void updateBounds()
    {
        int left = 0xFFFFFF, top = 0xFFFFFF, right = 0, bottom = 0;
        foreach (var tile in tiles)
        {
            (left, right) = (Math.Min(left, tile.x), Math.Max(right, tile.x));
            (top, bottom) = (Math.Min(top, tile.y), Math.Max(bottom, tile.y));
        }
        (bounds ??= new(0, 0, 0, 0)).Reset(left, top, right - left, bottom - top);
    }

    protected void addTiles(IEnumerable<Cell> members, Array2D<int> referenceMap, int baseMapId)
    {
        foreach (var cell in members) tiles.Add(new(cell.X, cell.Y, calcTransition(cell.X, cell.Y, referenceMap, baseMapId)));
    }

    /// <summary>Collects all that is connected with this place and has its value. Counts from the map's own corner.</summary>
    protected static void flood(Array2D<int> map, int x, int y, int id, List<Cell> result)
    {
        var open = new Stack<Cell>([Cell.GetCell(x, y)]);
        while (open.TryPop(out var cell))
        {
            if (map.localGet(cell.X, cell.Y, 0) != id) continue;
            result.Add(cell);
            map.set(cell.X + map.left, cell.Y + map.top, Taken);
            open.Push(cell.Translated(-1, 0));
            open.Push(cell.Translated(0, -1));
            open.Push(cell.Translated(0, 1));
            open.Push(cell.Translated(1, 0));
        }
    }

    private CellSet CellsOf(Predicate<Tile> predicate)
    {
        var cells = new CellSet(0, 0, 0, 0);
        foreach (var tile in tiles)
            if (predicate(tile)) cells.Add(Cell.GetCell(tile.x, tile.y));
        return cells;
    }
}
