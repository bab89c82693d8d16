/*
 * Checks how tiles get their type from the neighbours they have, which rim, inner and spot cells a
 * chunk yields, how a map is split into chunks, and how a border follows the shape of its entity.
 * Most tests build on one block of three by three cells. Cell sets are compared in the order in
 * which they are enumerated.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Spatial;
using Halvorn.Core.Tiles;

namespace Halvorn.Tests.Core.Tiles;

public sealed class TileChunkTests
{
    /// <summary>
    /// Shared by all tests of the class, so whoever changes it or hands it to a module takes a
    /// clone.
    /// </summary>
    private static readonly CellSet Block = new(0, 0, 3, 3);

    /// <summary>
    /// The middle has neighbours on all sides. A cell such as 0,1 lacks one of them and is an edge;
    /// 0,2 lacks two and is a corner.
    /// </summary>
    [Theory]
    [InlineData(1, 1, Tile.CENTRAL)]
    [InlineData(0, 1, Tile.EDGE_NW)]
    [InlineData(1, 2, Tile.EDGE_NE)]
    [InlineData(2, 1, Tile.EDGE_SE)]
    [InlineData(1, 0, Tile.EDGE_SW)]
    [InlineData(0, 2, Tile.CORNER_N)]
    [InlineData(2, 2, Tile.CORNER_E)]
    [InlineData(2, 0, Tile.CORNER_S)]
    [InlineData(0, 0, Tile.CORNER_W)]
    public void Tiles_know_where_their_area_ends(int x, int y, int type) =>
        Assert.Equal(type, TileChunk.buildFromSet(Block).getTile(x, y)!.type);

    [Theory]
    [InlineData(0, 2, Tile.TIP_N)]
    [InlineData(2, 2, Tile.TIP_E)]
    [InlineData(2, 0, Tile.TIP_S)]
    [InlineData(0, 0, Tile.TIP_W)]
    public void A_missing_corner_leaves_a_tip(int x, int y, int type)
    {
        var cells = Block.Clone();
        // The middle tile keeps its four direct neighbours and loses only a diagonal one, which
        // makes it a tip and not an edge.
        cells.Remove(Cell.GetCell(x, y));
        var tile = TileChunk.buildFromSet(cells).getTile(1, 1)!;
        Assert.Equal((type, true, false), (tile.type, tile.isTip, tile.isEdge));
    }

    [Fact]
    public void A_single_cell_ends_on_all_sides()
    {
        var tile = Assert.Single(TileChunk.buildFromSet(new CellSet(4, 4, 1, 1)).tiles);
        // With no neighbour at all it counts as a corner, but neither as an edge nor as a tip.
        Assert.Equal((15, true, false, false), (tile.type, tile.isCorner, tile.isEdge, tile.isTip));
    }

    [Fact]
    public void Rim_inside_and_spots()
    {
        var chunk = TileChunk.buildFromSet(Block);
        AssertCells("0,0 0,1 0,2 1,0 1,2 2,0 2,1 2,2", chunk.getRimCells());
        AssertCells("1,1", chunk.getInnerCells());
        AssertCells("-1,1 1,1 3,1", chunk.getSpotCells(includeCorners: false));
        // The twelve entries name nine cells, as 0,1 and 1,1 and 2,1 come twice; AssertCells drops
        // the repeats.
        AssertCells("0,1 -1,0 -1,1 0,1 -1,2 1,1 1,1 3,0 2,1 3,1 2,1 3,2", chunk.getSpotCells(includeCorners: true));

        // Nine tiles less the central one and 0,0 leave seven. The chunk keeps its nine, so a
        // clone has a tile list of its own.
        var rim = chunk.clone();
        rim.removeAll(Tile.CENTRAL);
        rim.removeTile(0, 0);
        Assert.Equal((7, 9), (rim.tiles.Count, chunk.tiles.Count));
        Assert.Null(rim.getTile(1, 1));
    }

    [Fact]
    public void Bounds_end_at_the_last_tile()
    {
        var chunk = new TileChunk(1) { tiles = [new(2, 3, 0), new(5, 4, 0)] };
        chunk.clearBounds();
        chunk.updateBounds();
        // Width and height are differences of the outermost coordinates, 5 - 2 and 4 - 3, not
        // counts of cells, which would be 4 and 2.
        Assert.True(chunk.bounds!.Equals(new Rectangle2D(2, 3, 3, 1)));
    }

    [Fact]
    public void A_map_falls_apart_into_its_connected_areas()
    {
        // Rows of the map from its top: 7 7 0 8, 0 7 0 8, 0 0 0 0
        var map = new Array2D<int>(4, 3, 10, 20);
        foreach (var (x, y) in new[] { (10, 20), (11, 20), (11, 21) }) map.set(x, y, 7);
        foreach (var (x, y) in new[] { (13, 20), (13, 21) }) map.set(x, y, 8);
        var transitions = new Array2D<int>(4, 3, 10, 20);
        transitions.set(11, 21, Tile.EDGE_NW);

        // Only the area of 7 with its three cells comes back; the two cells of 8 yield no chunk.
        // Types come from the transitions, 0 where none is set, and the map still holds its 7
        // afterwards.
        var chunk = Assert.Single(TileChunk.extractChunksFromMap(map, transitions, 0, null));
        Assert.Equal(7, chunk.terrainID);
        Assert.Equal([(10, 20, 0), (11, 20, 0), (11, 21, Tile.EDGE_NW)], chunk.tiles.Select(tile => (tile.x, tile.y, tile.type)));
        Assert.Equal(7, map.get(10, 20, 0));

        Assert.Single(TileChunk.extractChunksFromMap(map, transitions, 0, new Rectangle2D(10, 20, 2, 2)));
        // The flood counts from zero, so 1,0 is the map's 11,20, and Flood adds the map's origin
        // again.
        Assert.Equal("11,20 11,21 10,20", Flooding.Flood(map, 1, 0));
    }

    [Fact]
    public void A_border_is_worked_out_when_its_entity_has_changed()
    {
        var entity = new GameEntity();
        entity.Spatial = new SpatialModule(entity);
        entity.Spatial.Init(10, 10, Block.Clone());
        var border = new BorderModule();
        entity.AddModule(border);

        var inner = border.InnerCells;
        AssertCells("11,11", inner);
        AssertCells("9,11 11,11 13,11", border.SpotCells);
        Assert.Equal(8, border.RimCells.Count);
        // As long as the entity stays as it is, the same set is handed out, whereas GetChunk gives
        // a new object at each call.
        Assert.Same(inner, border.InnerCells);
        Assert.NotSame(border.GetChunk(), border.GetChunk());

        entity.Spatial.Move(1, 0);
        AssertCells("12,11", border.InnerCells);
        // The set handed out earlier keeps its cells: the move led to a new set instead of
        // changing the old one.
        AssertCells("11,11", inner);
    }

    private static void AssertCells(string expected, CellSet cells) =>
        Assert.Equal(expected.Split(' ').Distinct(), cells.Select(cell => $"{cell.X},{cell.Y}"));

    /// <summary>
    /// Derives from TileChunk to get at its flood method; no instance is needed.
    /// </summary>
    private sealed class Flooding() : TileChunk(0)
    {
        public static string Flood(Array2D<int> map, int x, int y)
        {
            var result = new List<Cell>();
            flood(map, x, y, 7, result);
            return string.Join(' ', result.Select(cell => $"{cell.X + map.left},{cell.Y + map.top}"));
        }
    }
}
