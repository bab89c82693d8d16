/*
 * Checks that a map is read by grid coordinates counted from its own left and top, and that a
 * clone shares no cells with its source.
 */
using Halvorn.Core.Cells;

namespace Halvorn.Tests.Core.Cells;

public sealed class Array2DTests
{
    [Fact]
    public void A_map_is_read_with_the_coordinates_of_the_grid()
    {
        var map = new IntArray2D(3, 2, 10, 20);
        map.set(12, 21, 7);

        Assert.Equal((10, 20, 12, 21), (map.left, map.top, map.right, map.bottom));
        // The map covers 10 to 12 and 20 to 21. The fallback is given for a place outside, 13, but
        // also for one inside that holds 0.
        Assert.Equal((7, -1, -1), (map.get(12, 21, -1), map.get(13, 21, -1), map.get(10, 20, -1)));
        Assert.Equal((7, 0, 0), (map.getInt(12, 21), map.getInt(13, 21), map.getInt(10, 20)));

        // The part may reach beyond its source, here to 13 and up to 19.
        var part = map.clipped(11, 19, 3, 3);
        Assert.Equal((11, 19, 13, 21), (part.left, part.top, part.right, part.bottom));
        Assert.Equal((7, -1), (part.get(12, 21, -1), part.get(11, 21, -1)));
    }

    [Fact]
    public void A_copy_goes_its_own_way()
    {
        var map = new Array2D<int>(2, 2, 0, 0);
        map.replace(0, 4);
        var copy = map.clone();
        map.clear();
        Assert.Equal((0, 4), (map.directGet(1, 1), copy.directGet(1, 1)));
    }
}
