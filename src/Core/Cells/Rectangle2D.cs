using System.Globalization;

namespace Halvorn.Core.Cells;

/// <summary>
/// A rectangle of the grid that can be changed in place. It covers X up to but excluding <see cref="X2"/>, and likewise in Y.
/// </summary>
public sealed class Rectangle2D(int vx, int vy, int w, int h)
{
    public int X { get; set; } = vx;
    public int Y { get; set; } = vy;
    public int Width { get; set; } = w;
    public int Height { get; set; } = h;

    public int X2 => X + Width;
    public int Y2 => Y + Height;
    public int Area => Width * Height;

    public Rectangle2D Reset(int vx, int vy, int w, int h)
    {
        (X, Y, Width, Height) = (vx, vy, w, h);
        return this;
    }

    public bool Contains(Cell v) => Contains(v.X, v.Y);

    /// <param name="z">The grid is flat: it counts for nothing.</param>
    public bool Contains(int x, int y, int z = 0) => x >= X && x < X2 && y >= Y && y < Y2;

    public bool Contains(Rectangle2D other) => other.X >= X && other.X2 <= X2 && other.Y >= Y && other.Y2 <= Y2;

    /// <summary>They share a cell.</summary>
    public bool Intersects(Rectangle2D other) => SharesColumn(other) && SharesRow(other);

    /// <summary>They touch along an edge without sharing a cell. A common corner is no contact.</summary>
    public bool HasContact(Rectangle2D other) =>
        SharesColumn(other) && (other.Y2 == Y || other.Y == Y2) || SharesRow(other) && (other.X2 == X || other.X == X2);

    /// <summary>They share a cell, an edge or a corner.</summary>
    public bool HasContactOrIntersects(Rectangle2D other) => Meets(other.X, other.Y, other.X2, other.Y2);

    public bool HasContactOrContains(Cell cell) => Meets(cell.X, cell.Y, cell.X + 1, cell.Y + 1);

    /// <summary>Grows until it covers both.</summary>
    public void Merge(Rectangle2D other) => Merge(other.X, other.Y, other.X2, other.Y2);

    public void Translate(int tx, int ty) => (X, Y) = (X + tx, Y + ty);

    public Rectangle2D Translated(int tx, int ty) => new(X + tx, Y + ty, Width, Height);

    /// <summary>Turns counter-clockwise for a positive angle, unlike a cell.</summary>
    public void RotateAround90(Point2D pivot, double degrees)
    {
        if (degrees % 90 != 0)
            throw new ArgumentException($"degrees must be a numerous of 90° but it is {degrees.ToString(CultureInfo.InvariantCulture)}");

        var radians = degrees * Math.PI / 180;
        int sine = (int)Math.Round(Math.Sin(radians)), cosine = (int)Math.Round(Math.Cos(radians));
        var (ax, ay) = Turned(X, Y);
        var (bx, by) = Turned(X2 - 1, Y2 - 1);
        (X, Y) = (Math.Min(ax, bx), Math.Min(ay, by));
        if (cosine == 0) (Width, Height) = (Height, Width);

        (int X, int Y) Turned(int x, int y) => (
            pivot.X + (x - pivot.X) * cosine - (y - pivot.Y) * sine,
            pivot.Y + (x - pivot.X) * sine + (y - pivot.Y) * cosine);
    }

    /// <summary>Compares the four values; the identity of the object stays what dictionaries go by.</summary>
    public bool Equals(Rectangle2D? anotherRect) =>
        anotherRect is not null && (X, Y, Width, Height) == (anotherRect.X, anotherRect.Y, anotherRect.Width, anotherRect.Height);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"X: {X}, Y: {Y}, Width: {Width}, Height: {Height}");

    internal Rectangle2D AddCell(Cell v)
    {
        Merge(v.X, v.Y, v.X + 1, v.Y + 1);
        return this;
    }

    private bool SharesColumn(Rectangle2D other) => X < other.X2 && other.X < X2;
    private bool SharesRow(Rectangle2D other) => Y < other.Y2 && other.Y < Y2;
    private bool Meets(int x, int y, int x2, int y2) => x2 >= X && X2 >= x && y2 >= Y && Y2 >= y;

    private void Merge(int x, int y, int x2, int y2)
    {
        (x2, y2) = (Math.Max(X2, x2), Math.Max(Y2, y2));
        (X, Y) = (Math.Min(X, x), Math.Min(Y, y));
        (Width, Height) = (x2 - X, y2 - Y);
    }
}
