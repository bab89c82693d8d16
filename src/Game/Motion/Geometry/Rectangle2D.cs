/*
 * Stores a rectangle as its top left corner and size, and derives the right and bottom edges from
 * them at each read. Edge and corner setters therefore resize, while Union, Intersection and the
 * grid alignment work out edges first and rebuild corner and size from them. Distances and the
 * overlap with a circle go through Snapped, which clamps a point between TopLeft and BottomRight.
 * Nothing keeps a size from turning negative, and such a rectangle contains no point.
 */
using System.Globalization;

namespace Halvorn.Fennic.Motion.Geometry;

/// <summary>An upright rectangle on the ground, edges included. Its top is the smaller Y; setting an edge keeps the others.</summary>
public partial struct Rectangle2D(float x, float y, float w, float h) : IEquatable<Rectangle2D>
{
    /// <summary>
    /// Zero is still a place: it contains the origin and overlaps whatever touches it.
    /// </summary>
    public static readonly Rectangle2D Zero = new(0, 0, 0, 0), Void = new(Vector2D.Void, Vector2D.Void);

    /// <summary>
    /// Writing X or Y directly moves the whole rectangle, as Right and Bottom follow; the Left and
    /// Top setters resize it instead.
    /// </summary>
    public float X = x, Y = y, Width = w, Height = h;

    public Rectangle2D(Vector2D topLeft, Vector2D size) : this(topLeft.X, topLeft.Y, size.X, size.Y) { }

    /// <summary>
    /// The numbers are taken over as they are, with no scaling by a cell size.
    /// </summary>
    public Rectangle2D(Core.Cells.Rectangle2D cells) : this(cells.X, cells.Y, cells.Width, cells.Height) { }

    /// <summary>From any two opposite corners.</summary>
    public static Rectangle2D FromPoints(Vector2D p1, Vector2D p2) => FromPoints(p1.X, p1.Y, p2.X, p2.Y);

    /// <summary>
    /// The smaller coordinates become the corner and the differences the size, so the order does
    /// not matter: (5, 1) and (2, 3) give x=2, y=1, width=3, height=2.
    /// </summary>
    public static Rectangle2D FromPoints(float x1, float y1, float x2, float y2) =>
        new(MathF.Min(x1, x2), MathF.Min(y1, y2), MathF.Abs(x1 - x2), MathF.Abs(y1 - y2));

    public static Rectangle2D FromCenterRadius(Vector2D center, float radius) =>
        new(center.X - radius, center.Y - radius, 2 * radius, 2 * radius);

    public float Left
    {
        readonly get => X;
        // Both values on the right are worked out before X changes, so Right is still the old
        // edge: with X = 2 and Width = 3, setting 4 leaves a width of 1. A value beyond Right
        // makes the width negative.
        set => (X, Width) = (value, Right - value);
    }

    public float Top
    {
        readonly get => Y;
        set => (Y, Height) = (value, Bottom - value);
    }

    public float Right
    {
        readonly get => X + Width;
        set => Width = value - X;
    }

    public float Bottom
    {
        readonly get => Y + Height;
        set => Height = value - Y;
    }

    public Vector2D TopLeft
    {
        readonly get => new(X, Y);
        // Resizes rather than moves: the opposite corner stays in place, as with the other corner
        // setters.
        set => (Left, Top) = (value.X, value.Y);
    }

    public Vector2D TopRight
    {
        readonly get => new(Right, Y);
        set => (Right, Top) = (value.X, value.Y);
    }

    public Vector2D BottomRight
    {
        readonly get => new(Right, Bottom);
        set => (Right, Bottom) = (value.X, value.Y);
    }

    public Vector2D BottomLeft
    {
        readonly get => new(X, Bottom);
        set => (Left, Bottom) = (value.X, value.Y);
    }

    public readonly Vector2D Size => new(Width, Height);
    public readonly Vector2D Center => TopLeft + Size * 0.5f;
    public readonly float Area => Width * Height;
    public readonly float Perimeter => (Width + Height) * 2;

    public readonly bool Contains(Vector2D v) => Contains(v.X, v.Y);
    /// <summary>
    /// Both ends count, so a point on an edge shared by two rectangles is in both.
    /// </summary>
    public readonly bool Contains(float x, float y) => X <= x && x <= Right && Y <= y && y <= Bottom;
    public readonly bool Contains(Rectangle2D rect) => rect.X >= X && rect.Y >= Y && rect.Right <= Right && rect.Bottom <= Bottom;

    /// <summary>Touching is enough.</summary>
    public readonly bool Overlaps(Rectangle2D rect) => X <= rect.Right && Y <= rect.Bottom && rect.X <= Right && rect.Y <= Bottom;

    /// <summary>Touching is not enough.</summary>
    public readonly bool Overlaps(Vector2D position, float radius) => position.DistanceSquared(Snapped(position)) < radius * radius;

    /// <summary>The nearest point of the rectangle.</summary>
    public readonly Vector2D Snapped(Vector2D v) => CgMath.Clamp(v, TopLeft, BottomRight);

    /// <summary>The nearest point of the rectangle, counted from its top left corner.</summary>
    public readonly Vector2D InRectSpace(Vector2D v) => CgMath.Clamp(v - TopLeft, Vector2D.Zero, Size);

    public readonly float Distance(Vector2D v) => MathF.Sqrt(DistanceSquared(v));
    /// <summary>
    /// Zero for a point inside, because Snapped gives back the point itself.
    /// </summary>
    public readonly float DistanceSquared(Vector2D v) => v.DistanceSquared(Snapped(v));

    /// <summary>
    /// Zero is no neutral start for gathering rectangles, as it pulls in the origin: its union with
    /// (5, 5, 1, 1) is (0, 0, 6, 6).
    /// </summary>
    public readonly Rectangle2D Union(Rectangle2D r) =>
        FromPoints(MathF.Min(X, r.X), MathF.Min(Y, r.Y), MathF.Max(Right, r.Right), MathF.Max(Bottom, r.Bottom));

    public readonly Rectangle2D Union(Vector2D v) => Union(v.X, v.Y);
    public readonly Rectangle2D Union(float x, float y) => Union(new Rectangle2D(x, y, 0, 0));

    /// <summary><see cref="Zero"/> if they are apart.</summary>
    public readonly Rectangle2D Intersection(Rectangle2D rect) =>
        Overlaps(rect) ? FromPoints(Snapped(rect.TopLeft), Snapped(rect.BottomRight)) : Zero;

    /// <summary>Shrinks to the overlap; if they are apart, the size becomes negative.</summary>
    public void Constrain(Rectangle2D rect) => Constrain(rect.Left, rect.Top, rect.Right, rect.Bottom);

    /// <summary>
    /// Each setter keeps the opposite edge, so the later steps still compare the old Right and
    /// Bottom. A stretch from 0 to 2 held to 5 to 8 ends with Left = 5, Right = 2 and a width of
    /// -3, where Intersection would give Zero.
    /// </summary>
    public void Constrain(float left, float top, float right, float bottom)
    {
        Left = MathF.Max(left, Left);
        Top = MathF.Max(top, Top);
        Right = MathF.Min(right, Right);
        Bottom = MathF.Min(bottom, Bottom);
    }

    public readonly Rectangle2D Expanded(float margin) => Expanded(margin, margin, margin, margin);
    public readonly Rectangle2D Expanded(float marginX, float marginY) => Expanded(marginX, marginY, marginX, marginY);

    /// <summary>
    /// Each margin moves its own edge outwards: (10, 10, 4, 4) with 1, 2, 3, 4 becomes (9, 8, 8,
    /// 10). Negative margins shrink, and past the full size they turn it negative.
    /// </summary>
    public readonly Rectangle2D Expanded(float left, float top, float right, float bottom) =>
        new(X - left, Y - top, Width + (left + right), Height + (top + bottom));

    public void Expand(float margin) => this = Expanded(margin);
    public void Expand(float marginX, float marginY) => this = Expanded(marginX, marginY);
    public void Expand(float left, float top, float right, float bottom) => this = Expanded(left, top, right, bottom);

    /// <summary>
    /// Without two grid lines inside, an axis comes out empty or negative: 1 to 3 at spacing 4
    /// gives X = 4 and a width of -4.
    /// </summary>
    public void ShrinkToGrid(float gridSpacing) =>
        AlignTo(gridSpacing, CgMath.Ceil(TopLeft / gridSpacing), CgMath.Floor(BottomRight / gridSpacing));

    /// <summary>
    /// From 3 to 9 at spacing 4 becomes 0 to 12. Grid needs its region to start on such a line,
    /// because its CellTopLeft counts cells from the origin, but its indices count from the
    /// region's corner.
    /// </summary>
    public void ExpandToGrid(float gridSpacing) =>
        AlignTo(gridSpacing, CgMath.Floor(TopLeft / gridSpacing), CgMath.Ceil(BottomRight / gridSpacing));

    /// <summary>
    /// Adding a vector stretches the rectangle to take in that point; it does not move it.
    /// </summary>
    public static Rectangle2D operator +(Rectangle2D rect, Vector2D v) => rect.Union(v);
    public static Rectangle2D operator +(Rectangle2D a, Rectangle2D b) => a.Union(b);
    /// <summary>
    /// Scales about the origin, so the position changes too: (2, 2, 4, 4) * 2 is (4, 4, 8, 8).
    /// </summary>
    public static Rectangle2D operator *(Rectangle2D rect, Vector2D scale) => new(rect.TopLeft * scale, rect.Size * scale);
    public static Rectangle2D operator *(Rectangle2D rect, float scale) => new(rect.TopLeft * scale, rect.Size * scale);
    public static Rectangle2D operator /(Rectangle2D rect, Vector2D scale) => new(rect.TopLeft / scale, rect.Size / scale);
    public static Rectangle2D operator /(Rectangle2D rect, float scale) => new(rect.TopLeft / scale, rect.Size / scale);

    public static bool operator ==(Rectangle2D a, Rectangle2D b) => a.TopLeft == b.TopLeft && a.Size == b.Size;
    public static bool operator !=(Rectangle2D a, Rectangle2D b) => !(a == b);

    public readonly bool Equals(Rectangle2D other) => this == other;
    public override readonly bool Equals(object? obj) => obj is Rectangle2D other && this == other;

    /// <summary>
    /// Multiplying at each step makes the order of the fields count, so swapping X and Y usually
    /// changes the hash.
    /// </summary>
    public override readonly int GetHashCode() =>
        (((17 * 23 + X.GetHashCode()) * 23 + Y.GetHashCode()) * 23 + Width.GetHashCode()) * 23 + Height.GetHashCode();

    /// <summary>
    /// The invariant culture keeps the decimal sign a point, apart from the commas between the
    /// fields.
    /// </summary>
    public override readonly string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"(x={X}, y={Y}, width={Width}, height={Height})");

    /// <summary>
    /// The lines are counted in grid steps, not in units of the ground. The corner must be set
    /// first, since the size is measured from the rounded X and Y; working in doubles rounds each
    /// size only once, which keeps Right and Bottom close to their lines.
    /// </summary>
    private void AlignTo(float spacing, Vector2D firstLines, Vector2D lastLines)
    {
        (X, Y) = (firstLines.X * spacing, firstLines.Y * spacing);
        (Width, Height) = ((float)((double)spacing * lastLines.X - X), (float)((double)spacing * lastLines.Y - Y));
    }
}
