using System.Diagnostics.CodeAnalysis;

namespace Halvorn.Core.Cells;

/// <summary>
/// A map of a part of the grid, read with the grid's own coordinates. A value that was never set reads as if it lay outside.
/// </summary>
public class Array2D<T>(int width, int height, int left, int top)
{
    private T?[] array = new T?[width * height];

    public int left { get; } = left;
    public int top { get; } = top;
    public int width { get; } = width;
    public int height { get; } = height;

    /// <summary>The last column.</summary>
    public int right => left + width - 1;

    /// <summary>The last row, which is the one with the largest Y.</summary>
    public int bottom => top + height - 1;

    /// <param name="def">What there is outside, and where the map holds the type's default value.</param>
    [return: NotNullIfNotNull(nameof(def))]
    public T? get(int x, int y, T? def) => localGet(x - left, y - top, def);

    /// <summary>Counts from the map's own corner.</summary>
    [return: NotNullIfNotNull(nameof(def))]
    public T? localGet(int x, int y, T? def) =>
        Holds(x, y) && directGet(x, y) is { } value && !EqualityComparer<T>.Default.Equals(value, default) ? value : def;

    /// <summary>Counts from the map's own corner and leaves it to the caller to stay inside.</summary>
    public T? directGet(int x, int y) => array[x + y * width];

    public void set(int x, int y, T? content) => array[x - left + (y - top) * width] = content;

    public void fill(T? content) => Array.Fill(array, content);

    public void replace(T? before, T? after) => array.AsSpan().Replace(before, after);

    public void clear() => array = new T?[array.Length];

    public Array2D<T> clone()
    {
        var copy = new Array2D<T>(width, height, left, top);
        array.CopyTo(copy.array, 0);
        return copy;
    }

    /// <summary>Another part of the grid, with the values of this one where both overlap.</summary>
    public Array2D<T> clipped(int x, int y, int width, int height)
    {
        var part = new Array2D<T>(width, height, x, y);
        for (var row = Math.Max(top, y); row <= Math.Min(bottom, part.bottom); row++)
        for (var column = Math.Max(left, x); column <= Math.Min(right, part.right); column++)
            part.set(column, row, directGet(column - left, row - top));
        return part;
    }

    protected bool Holds(int localX, int localY) => (uint)localX < (uint)width && (uint)localY < (uint)height;
}
