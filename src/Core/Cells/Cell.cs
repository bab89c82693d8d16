using System.Collections.Concurrent;
using System.Globalization;

namespace Halvorn.Core.Cells;

/// <summary>A cell of the park's grid. There is one object for each place, so cells are compared by identity.</summary>
public sealed class Cell
{
    private const int Largest = short.MaxValue;

    // The server looks cells up on threads of its own.
    private static readonly ConcurrentDictionary<Place, Cell> Cells = [];

    public static readonly Cell Empty = GetCell(0, 0);

    private Cell(int x, int y) => (X, Y) = (x, y);

    public int X { get; }
    public int Y { get; }

    /// <summary>The one cell at this place. Neither coordinate may be above 32767.</summary>
    public static Cell GetCell(int x, int y)
    {
        if (Cells.TryGetValue(new Place(x, y), out var cell)) return cell;
        ArgumentOutOfRangeException.ThrowIfGreaterThan(x, Largest);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(y, Largest);
        return Cells.GetOrAdd(new Place(x, y), static place => new Cell(place.X, place.Y));
    }

    /// <summary>The cell at this place if anybody ever asked for it. A cell that never was is in no set.</summary>
    internal static Cell? Find(int x, int y) => Cells.GetValueOrDefault(new Place(x, y));

    public Cell Translated(Cell otherCell) => GetCell(X + otherCell.X, Y + otherCell.Y);

    /// <param name="tz">The grid is flat: it counts for nothing.</param>
    public Cell Translated(int tx, int ty, int tz = 0) => GetCell(X + tx, Y + ty);

    /// <summary>Turns clockwise for a positive angle, exactly for quarter turns; others snap to what is near.</summary>
    public Cell RotatedAround(float centerX, float centerY, double rad)
    {
        double sine = Math.Round(Math.Sin(rad)), cosine = Math.Round(Math.Cos(rad));
        double dx = X - (double)centerX, dy = Y - (double)centerY;
        return GetCell((int)(cosine * dx + centerX + sine * dy), (int)(centerY - sine * dx + cosine * dy));
    }

    public double Distance(Cell v) => Distance(v.X, v.Y);
    public double Distance(double x, double y) => Math.Sqrt(DistanceSqr(x, y));
    public double DistanceSqr(Cell cell) => DistanceSqr(cell.X, cell.Y);

    private double DistanceSqr(double x, double y) => (X - x) * (X - x) + (Y - y) * (Y - y);

    public override int GetHashCode() => GetCoordHash(X, Y);
    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"[{X}:{Y}]");

    private static int GetCoordHash(int x, int y) => ((x << 15) & 0x3FFFFFFF) | (y & 0x7FFF) | (y & int.MinValue);

    /// <summary>Two places may share a hash, as x = -1 and x = 32767 do, but never a cell.</summary>
    private readonly record struct Place(int X, int Y)
    {
        public override int GetHashCode() => GetCoordHash(X, Y);
    }
}
