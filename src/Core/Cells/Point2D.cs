using System.Globalization;

namespace Halvorn.Core.Cells;

/// <summary>A point of the grid about which rectangles turn.</summary>
public sealed class Point2D(int x, int y)
{
    public int X { get; } = x;
    public int Y { get; } = y;

    public static Point2D operator -(Point2D a, Point2D b) => new(a.X - b.X, a.Y - b.Y);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"Point2D({X}:{Y})");
}
