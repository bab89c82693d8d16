using System.Collections.Concurrent;
using System.Globalization;

namespace Halvorn.Core.Cells;

/// <summary>A cell of the park's grid. There is one object for each place, so cells are compared by identity.</summary>
public sealed class Cell
{
    private const int Largest = short.MaxValue;

    /// <summary>
    /// Cells are kept in squares of so many along each side, as a park has them side by side. They are small, since a single cell far away,
    /// which anybody may name to the server, takes up a whole one.
    /// </summary>
    private const int Side = 1 << Bits, Bits = 4;

    // The server looks cells up on threads of its own.
    private static readonly ConcurrentDictionary<long, Cell?[]> Squares = [];

    public static readonly Cell Empty = GetCell(0, 0);

    private Cell(int x, int y) => (X, Y) = (x, y);

    public int X { get; }
    public int Y { get; }

    /// <summary>The one cell at this place. Neither coordinate may be above 32767.</summary>
    public static Cell GetCell(int x, int y)
    {
        if (Find(x, y) is { } known) return known;
        ArgumentOutOfRangeException.ThrowIfGreaterThan(x, Largest);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(y, Largest);
        ref var place = ref Squares.GetOrAdd(SquareOf(x, y), static _ => new Cell?[Side * Side])[PlaceOf(x, y)];
        var cell = new Cell(x, y);
        return Interlocked.CompareExchange(ref place, cell, null) ?? cell;
    }

    /// <summary>The cell at this place if anybody ever asked for it. A cell that never was is in no set.</summary>
    internal static Cell? Find(int x, int y) => Squares.TryGetValue(SquareOf(x, y), out var square) ? square[PlaceOf(x, y)] : null;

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

    // A coordinate may be negative: a shift rounds it down.
    private static long SquareOf(int x, int y) => (long)(x >> Bits) << 32 | (uint)(y >> Bits);
    private static int PlaceOf(int x, int y) => (x & Side - 1) + (y & Side - 1) * Side;
}
