/*
 * Pins down how segments and rectangles relate, clip, measure and combine, mostly through tables
 * of worked cases. The cases favour borders, where shapes merely touch or share an edge, since
 * callers depend on which side these fall. The y axis points down, so a rectangle with a negative
 * y lies above.
 */
using Halvorn.Fennic.Motion.Geometry;
using static Halvorn.Fennic.Motion.Geometry.LineSegment2D;
using static Halvorn.Fennic.Motion.Geometry.Rectangle2D;

namespace Halvorn.Tests.Game.Motion;

public sealed class ShapeTests
{
    private static readonly Rectangle2D Ten = new(0, 0, 10, 10);

    /// <summary>
    /// Only start points count as connections: an end that lies on the other segment gives
    /// Intersection, and one that meets the other's start in line gives NoConnection.
    /// IsIntersecting needs a real crossing, not a touch. For parallel segments the distance is
    /// signed and measured between their lines, so the last pair gives -2 although their ends lie
    /// farther apart.
    /// </summary>
    public static TheoryData<LineSegment2D, LineSegment2D, Relation, bool, float> Pairs => new()
    {
        { new(0, 0, 1, 0), new(0, 0, 0, 1), Relation.StartConnects | Relation.OtherStartConnects, false, 0 },
        { new(0, 0, 1, 0), new(1, -1, 1, 1), Relation.Intersection, false, 0 },
        { new(1, 0, 2, 0), new(1, -1, 1, 1), Relation.StartConnects, false, 0 },
        { new(0, 0, 2, 0), new(1, 0, 1, 1), Relation.OtherStartConnects, false, 0 },
        { new(0, 0, 2, 0), new(1, -1, 1, 1), Relation.Intersection, true, 0 },
        { new(0, 0, 1, 0), new(1, 0, 2, 0), Relation.NoConnection, false, 0 },
        { new(0, 0, 1, 0), new(4, 4, 4, 9), Relation.NoConnection, false, 5 },
        { new(0, 0, 1, 0), new(7, 2, 9, 2), Relation.NoConnection, false, -2 },
    };

    [Theory, MemberData(nameof(Pairs))]
    public void Segments_know_how_they_meet(LineSegment2D a, LineSegment2D b, Relation relation, bool cross, float distance) =>
        Assert.Equal((relation, cross, distance), (a.GetRelation(b, 0.01f), a.IsIntersecting(b), a.Distance(b)));

    /// <summary>
    /// The offset (1, 0) from the pivot becomes (0, -1), so the start moves from (2, 1) to (1, 0).
    /// </summary>
    [Fact]
    public void A_segment_turns_as_entities_do() =>
        Assert.Equal(new(1, 0, 1, -1), new LineSegment2D(2, 1, 3, 1).RotatedAround(1, 1, Math.PI / 2));

    /// <summary>
    /// A shared edge still counts as outside, as at x = 10, and an equal rectangle counts as
    /// around, not inside.
    /// </summary>
    [Theory]
    [InlineData(20, -10, 5, RectRelation.RECT_OUTSIDE_TOP_RIGHT)]
    [InlineData(-9, 10, 5, RectRelation.RECT_OUTSIDE_BOTTOM_LEFT)]
    [InlineData(10, 0, 5, RectRelation.RECT_OUTSIDE_RIGHT)]
    [InlineData(2, 2, 3, RectRelation.RECT_INSIDE)]
    [InlineData(0, 0, 10, RectRelation.RECT_AROUND)]
    [InlineData(5, 5, 10, RectRelation.RECT_INTERSECTS)]
    public void A_rectangle_tells_where_another_lies(float x, float y, float side, RectRelation relation) =>
        Assert.Equal(relation, Ten.DescribeRelation(new Rectangle2D(x, y, side, side)));

    /// <summary>
    /// Clipping keeps the direction: the segment from y = 15 up to 5 starts at 10 afterwards. The
    /// last distance is measured to the corner, 3 across and 4 down, hence 5.
    /// </summary>
    public static TheoryData<LineSegment2D, LineRelation, LineSegment2D, float> Lines => new()
    {
        { new(2, 2, 8, 8), LineRelation.LINE_INSIDE, new(2, 2, 8, 8), 0 },
        { new(-5, 5, 15, 5), LineRelation.LINE_INTERSECTS, new(0, 5, 10, 5), 0 },
        { new(5, 15, 5, 5), LineRelation.LINE_INTERSECTS, new(5, 10, 5, 5), 0 },
        { new(20, -5, 20, 15), LineRelation.LINE_OUTSIDE, LineSegment2D.Void, 10 },
        { new(13, 14, 20, 20), LineRelation.LINE_OUTSIDE, LineSegment2D.Void, 5 },
    };

    /// <summary>
    /// Clipped segments are compared as text so that Void can match, because a void vector does not
    /// even equal itself.
    /// </summary>
    [Theory, MemberData(nameof(Lines))]
    public void A_rectangle_clips_a_segment(LineSegment2D line, LineRelation relation, LineSegment2D clipped, float distance) =>
        Assert.Equal((relation, $"{clipped}", distance), (Ten.DescribeRelation(line), $"{Ten.Clip(line)}", Ten.Distance(line)));

    [Fact]
    public void Rectangles_grow_shrink_and_combine()
    {
        Rectangle2D inner = new(0.5f, 0.5f, 3, 3), outer = inner, apart = new(12, 0, 1, 1);
        inner.ShrinkToGrid(1);
        outer.ExpandToGrid(1);
        Assert.Equal((new(1, 1, 2, 2), new(0, 0, 4, 4)), (inner, outer));
        // Setting a corner moves only the two edges that meet there; the top and the right edge
        // stay.
        Assert.Equal(new(2, 0, 8, 4), Ten with { BottomLeft = new(2, 4) });
        Assert.Equal(new(0, 0, 13, 10), Ten + apart);
        Assert.Equal(Rectangle2D.Zero, Ten.Intersection(apart));
        // Rectangles that share an edge give a flat intersection with its place and height, not
        // Zero.
        Assert.Equal(new(10, 8, 0, 2), Ten.Intersection(new(10, 8, 5, 5)));
        Assert.Equal((false, true), (Ten.Overlaps(new Vector2D(12, 5), 2), Ten.Overlaps(new Vector2D(12, 5), 2.01f)));

        apart.Constrain(Ten);
        // The right edge is pulled in to 10 while the left stays at 12, so the width turns
        // negative.
        Assert.Equal(-2, apart.Width);
    }
}
