/*
 * Checks how rectangles of whole cells meet, contain, merge and turn. Merge and RotateAround90
 * change the rectangle they are called on, so the tests look at it afterwards.
 */
using Halvorn.Core.Cells;

namespace Halvorn.Tests.Core.Cells;

public sealed class Rectangle2DTests
{
    /// <summary>
    /// Sharing an edge is contact, overlapping is not. Touching only at the corner, as at 2,2, is
    /// neither, yet HasContactOrIntersects says yes to it.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 2, 2, true, false, true)]
    [InlineData(2, 0, 1, 1, false, true, true)]
    [InlineData(0, 2, 2, 1, false, true, true)]
    [InlineData(2, 2, 1, 1, false, false, true)]
    [InlineData(3, 0, 1, 1, false, false, false)]
    public void Two_by_two_at_the_origin_meets(int x, int y, int width, int height, bool intersects, bool contact, bool either)
    {
        Rectangle2D square = new(0, 0, 2, 2), other = new(x, y, width, height);
        foreach (var (a, b) in new[] { (square, other), (other, square) })
            Assert.Equal((intersects, contact, either), (a.Intersects(b), a.HasContact(b), a.HasContactOrIntersects(b)));
    }

    [Fact]
    public void The_upper_edges_belong_to_the_neighbours()
    {
        // Covers the cells 0 and 1 each way; 2 already belongs to the neighbour, but still counts
        // as contact, even at the corner.
        var square = new Rectangle2D(0, 0, 2, 2);
        Assert.True(square.Contains(Cell.GetCell(1, 1)));
        Assert.False(square.Contains(Cell.GetCell(2, 1)));
        Assert.True(square.HasContactOrContains(Cell.GetCell(2, 2)));
        Assert.False(square.HasContactOrContains(Cell.GetCell(3, 0)));
    }

    [Fact]
    public void Merging_covers_both()
    {
        var merged = new Rectangle2D(0, 0, 1, 1);
        merged.Merge(new Rectangle2D(3, -2, 1, 1));
        // x goes from 0 to 4 and y from -2 to 1, hence 4 by 3.
        Assert.True(merged.Equals(new Rectangle2D(0, -2, 4, 3)), merged.ToString());
    }

    /// <summary>
    /// Cells are turned, not corners: at 90° the cells 0,0 and 1,0 become 0,0 and 0,1. Positive
    /// degrees turn the other way than in Cell.RotatedAround. 450 is a full turn and 90.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 2, 1)]
    [InlineData(90, 0, 0, 1, 2)]
    [InlineData(-90, 0, -1, 1, 2)]
    [InlineData(180, -1, 0, 2, 1)]
    [InlineData(450, 0, 0, 1, 2)]
    public void Rectangles_turn_counter_clockwise(double degrees, int x, int y, int width, int height)
    {
        var turned = new Rectangle2D(0, 0, 2, 1);
        turned.RotateAround90(new Point2D(0, 0), degrees);
        Assert.True(turned.Equals(new Rectangle2D(x, y, width, height)), turned.ToString());
    }

    [Fact]
    public void Only_quarter_turns_are_taken()
    {
        var rectangle = new Rectangle2D(0, 0, 2, 1);
        var error = Assert.ThrowsAny<Exception>(() => rectangle.RotateAround90(new Point2D(0, 0), 22.5));
        Assert.Equal("degrees must be a numerous of 90° but it is 22.5", error.Message);
        // The refused turn must leave the rectangle as it was.
        Assert.True(rectangle.Equals(new Rectangle2D(0, 0, 2, 1)));
    }
}
