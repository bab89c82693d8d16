/*
 * Checks that each place on the grid has one cell object, whoever asks and from whichever thread,
 * so that cells can be compared by reference, and that turning a cell ends on a whole place.
 */
using Halvorn.Core.Cells;

namespace Halvorn.Tests.Core.Cells;

public sealed class CellTests
{
    [Fact]
    public void There_is_one_cell_for_each_place()
    {
        Assert.Same(Cell.GetCell(4, 7), Cell.GetCell(4, 7));
        Assert.Same(Cell.Empty, Cell.GetCell(0, 0));
        Assert.Equal("[3:-1]", Cell.GetCell(3, -1).ToString());
    }

    [Fact]
    public void Places_that_share_a_hash_keep_their_own_cells()
    {
        // -1 and 32767 are 32768 apart and share a hash, so a lookup must compare the coordinates
        // too.
        Assert.Equal(Cell.GetCell(-1, 5).GetHashCode(), Cell.GetCell(32767, 5).GetHashCode());
        Assert.Equal(32767, Cell.GetCell(32767, 5).X);
        Assert.Equal(-1, Cell.GetCell(-1, 5).X);
    }

    [Fact]
    public void Places_beyond_the_grid_are_refused_even_if_their_hash_is_known()
    {
        // Makes sure that a cell with the hash of 32768,3 is already known; a lookup by hash alone
        // would return it instead of refusing.
        Cell.GetCell(0, 3);
        Assert.Throws<ArgumentOutOfRangeException>("x", () => Cell.GetCell(32768, 3));
        Assert.Throws<ArgumentOutOfRangeException>("y", () => Cell.GetCell(0, 32768));
    }

    [Fact]
    public void Threads_get_the_same_cells()
    {
        var found = new Cell[8][];
        Parallel.For(0, found.Length, thread => found[thread] = [.. Enumerable.Range(0, 2000).Select(i => Cell.GetCell(-5000 - i, i))]);
        Assert.All(found, cells => Assert.Equal(found[0], cells));
    }

    /// <summary>
    /// The result is rounded: 1,0 turned by 45° lands near 0.71,-0.71 and becomes 1,-1. Turned
    /// around 0.5,0, the cell 0,0 lands on 0.5,0.5 and must become 0,0.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, 0, 90, 0, -1)]
    [InlineData(0, 1, 0, 0, 90, 1, 0)]
    [InlineData(2, 1, 0, 0, 180, -2, -1)]
    [InlineData(0, 0, 0.5, 0, 90, 0, 0)]
    [InlineData(1, 0, 0, 0, 45, 1, -1)]
    public void Cells_turn_clockwise(int x, int y, float centerX, float centerY, double degrees, int turnedX, int turnedY) =>
        Assert.Same(Cell.GetCell(turnedX, turnedY), Cell.GetCell(x, y).RotatedAround(centerX, centerY, degrees * Math.PI / 180));
}
