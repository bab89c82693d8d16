namespace Halvorn.Fennic.Motion.Geometry;

// How other rectangles and segments lie to a rectangle.
public partial struct Rectangle2D
{
    /// <summary>Where the other one lies. The values for outside are sets of bits.</summary>
    public enum RectRelation
    {
        RECT_AROUND = -2,
        RECT_INSIDE = -1,
        RECT_INTERSECTS = 0,
        RECT_OUTSIDE_LEFT = 1,
        RECT_OUTSIDE_TOP = 2,
        RECT_OUTSIDE_TOP_LEFT = 3,
        RECT_OUTSIDE_RIGHT = 4,
        RECT_OUTSIDE_TOP_RIGHT = 6,
        RECT_OUTSIDE_BOTTOM = 8,
        RECT_OUTSIDE_BOTTOM_LEFT = 9,
        RECT_OUTSIDE_BOTTOM_RIGHT = 12,
    }

    public enum LineRelation { LINE_INSIDE = -1, LINE_INTERSECTS = 0, LINE_OUTSIDE = 1 }

    /// <summary>One that only touches is outside, an equal one is around.</summary>
    public readonly RectRelation DescribeRelation(Rectangle2D rect)
    {
        RectRelation outside = 0;
        if (Left >= rect.Right) outside |= RectRelation.RECT_OUTSIDE_LEFT;
        if (Top >= rect.Bottom) outside |= RectRelation.RECT_OUTSIDE_TOP;
        if (rect.Left >= Right) outside |= RectRelation.RECT_OUTSIDE_RIGHT;
        if (rect.Top >= Bottom) outside |= RectRelation.RECT_OUTSIDE_BOTTOM;
        if (outside != 0) return outside;

        if (rect.Left > Left && rect.Top > Top && rect.Right < Right && rect.Bottom < Bottom) return RectRelation.RECT_INSIDE;
        return rect.Contains(this) ? RectRelation.RECT_AROUND : RectRelation.RECT_INTERSECTS;
    }

    public readonly LineRelation DescribeRelation(LineSegment2D line) => RatiosInside(line) switch
    {
        null => LineRelation.LINE_OUTSIDE,
        (0, 1) => LineRelation.LINE_INSIDE,
        _ => LineRelation.LINE_INTERSECTS,
    };

    /// <summary>The part of the segment that is inside; void if there is none.</summary>
    public readonly LineSegment2D Clip(LineSegment2D line) => RatiosInside(line) is var (enters, leaves)
        ? new(enters > 0 ? line.Sample(enters) : line.Start, leaves < 1 ? line.Sample(leaves) : line.End)
        : LineSegment2D.Void;

    /// <summary>A cheap guess that errs towards yes: a segment that runs past a whole side counts too.</summary>
    public readonly bool Overlaps(LineSegment2D line)
    {
        var (a, b, c, d) = CornersTo(line);
        return CgMath.Sign(a.X, b.X, c.X, d.X) == 0 || CgMath.Sign(a.Y, b.Y, c.Y, d.Y) == 0;
    }

    public readonly float Distance(LineSegment2D line) => MathF.Sqrt(DistanceSquared(line));

    /// <summary>As seen from the corners, each axis by itself.</summary>
    public readonly float DistanceSquared(LineSegment2D line)
    {
        var (a, b, c, d) = CornersTo(line);
        return new Vector2D(Gap(a.X, b.X, c.X, d.X), Gap(a.Y, b.Y, c.Y, d.Y)).LengthSquared;

        static float Gap(float a, float b, float c, float d)
        {
            float low = MathF.Min(MathF.Min(a, b), MathF.Min(c, d)), high = MathF.Max(MathF.Max(a, b), MathF.Max(c, d));
            return low * high < 0 ? 0 : MathF.Min(MathF.Abs(low), MathF.Abs(high));
        }
    }

    private readonly (Vector2D, Vector2D, Vector2D, Vector2D) CornersTo(LineSegment2D line) =>
        (line.SnapDelta(TopLeft), line.SnapDelta(TopRight), line.SnapDelta(BottomLeft), line.SnapDelta(BottomRight));

    /// <summary>Cuts the segment at one edge after the other (Liang and Barsky).</summary>
    private readonly (float Enters, float Leaves)? RatiosInside(LineSegment2D line)
    {
        float enters = 0, leaves = 1;
        var (start, way) = (line.Start, line.StartToEnd);
        return Cut(-way.X, start.X - X) && Cut(way.X, Right - start.X) && Cut(-way.Y, start.Y - Y) && Cut(way.Y, Bottom - start.Y)
            ? (enters, leaves)
            : null;

        bool Cut(float outward, float room)
        {
            if (outward < 0) enters = MathF.Max(enters, room / outward);
            else if (outward > 0) leaves = MathF.Min(leaves, room / outward);
            else if (room < 0) return false;
            return enters <= leaves;
        }
    }
}
