using System.Collections;
using System.Runtime.InteropServices;

namespace Halvorn.Core.Cells;

/// <summary>
/// A shape on the grid: the cells that a thing covers. It keeps the order in which cells were added, and what is stored of it
/// depends on that order. A cell that is removed leaves its place to the next one that is added.
/// </summary>
public sealed partial class CellSet : IEnumerable<Cell>
{
    private static readonly (int X, int Y)[] Sides = [(-1, 0), (1, 0), (0, 1), (0, -1)];
    private static readonly (int X, int Y)[] SidesFromTheRight = [(1, 0), (-1, 0), (0, 1), (0, -1)];
    private static readonly (int X, int Y)[] Around = [(-1, -1), (0, -1), (1, -1), (-1, 0), (1, 0), (-1, 1), (0, 1), (1, 1)];

    [ThreadStatic] private static List<Cell>? scratch;

    private readonly HashSet<Cell> cells;
    private Rectangle2D? bounds;

    public CellSet(int x, int y, int width, int height)
    {
        cells = [];
        Add(x, y, width, height);
    }

    private CellSet(int capacity) => cells = new(capacity);

    public int Count => cells.Count;

    /// <summary>The smallest rectangle around all cells. It is only for reading.</summary>
    public Rectangle2D Bounds => bounds ??= Measure();

    public static CellSet FromCells(IEnumerable<Cell> cells)
    {
        var set = new CellSet(0);
        set.Add(cells);
        return set;
    }

    public bool Contains(Cell vec) => cells.Contains(vec);

    public void Add(Cell cell)
    {
        cells.Add(cell);
        bounds = null;
    }

    public void Add(IEnumerable<Cell> cells)
    {
        foreach (var cell in cells) Add(cell);
    }

    public void Add(int x, int y, int width, int height)
    {
        if (width <= 0 || height <= 0) return;
        cells.EnsureCapacity(Count + width * height);
        for (var column = 0; column < width; column++)
        for (var row = 0; row < height; row++) Add(Cell.GetCell(x + column, y + row));
    }

    public void Merge(CellSet other)
    {
        foreach (var cell in other) Add(cell);
    }

    public void Remove(Cell cell)
    {
        if (!cells.Remove(cell)) return;
        bounds = null;
        // An empty hash set would still hand out the places that were left, last one first.
        if (Count == 0) cells.Clear();
    }

    public void Remove(IEnumerable<Cell> cells)
    {
        foreach (var cell in cells) Remove(cell);
    }

    public void Remove(int x, int y, int width, int height)
    {
        for (var column = 0; column < width; column++)
        for (var row = 0; row < height; row++)
            if (Cell.Find(x + column, y + row) is { } cell) Remove(cell);
    }

    public void Clear()
    {
        cells.Clear();
        bounds = null;
    }

    public CellSet Clone()
    {
        var copy = new CellSet(Count);
        copy.Merge(this);
        copy.bounds = bounds;
        return copy;
    }

    public void Translate(int tx, int ty)
    {
        foreach (var cell in TakeAll()) Add(cell.Translated(tx, ty));
    }

    public CellSet Translated(int tx, int ty)
    {
        var copy = new CellSet(Count);
        TranslatedCopyTo(tx, ty, copy);
        return copy;
    }

    public void TranslatedCopyTo(int tx, int ty, CellSet target)
    {
        target.Clear();
        foreach (var cell in cells) target.Add(cell.Translated(tx, ty));
    }

    /// <summary>Turns clockwise for a positive angle. Quarter turns keep the shape.</summary>
    public void RotateAround(float centerX, float centerY, double rad)
    {
        foreach (var cell in TakeAll()) Add(cell.RotatedAround(centerX, centerY, rad));
    }

    public CellSet RotatedAround(float centerX, float centerY, double rad)
    {
        var copy = new CellSet(Count);
        RotatedAroundCopyTo(centerX, centerY, rad, copy);
        return copy;
    }

    public void RotatedAroundCopyTo(float centerX, float centerY, double rad, CellSet target)
    {
        target.Clear();
        foreach (var cell in cells) target.Add(cell.RotatedAround(centerX, centerY, rad));
    }

    /// <summary>The cell with the smallest X, and of those the one with the smallest Y; (0, 0) without any.</summary>
    public Cell GetTopLeftCell()
    {
        Cell? best = null;
        foreach (var cell in cells)
            if (best is null || cell.X < best.X || cell.X == best.X && cell.Y < best.Y) best = cell;
        return best ?? Cell.Empty;
    }

    /// <summary>The middle of all cells, where a single cell has its own at half its side.</summary>
    public void CalcBarycenter(out float x, out float y)
    {
        (x, y) = (0, 0);
        foreach (var cell in cells) (x, y) = (x + (cell.X + 0.5f), y + (cell.Y + 0.5f));
        (x, y) = (x / Count, y / Count);
    }

    /// <summary>The nearest cell, or the one that was added first among equals; null without any.</summary>
    public Cell? GetClosest(Cell vec) => GetClosest(vec.X, vec.Y);

    public Cell? GetClosest(float x, float y)
    {
        Cell? best = null;
        var least = 0.0;
        foreach (var cell in cells)
        {
            var distance = cell.Distance(x, y);
            if (distance == 0) return cell;
            if (best is null || distance < least) (best, least) = (cell, distance);
        }
        return best;
    }

    /// <summary>The cells outside that touch a side of the shape.</summary>
    public IReadOnlyCollection<Cell> GetBorderingCells() => GetBorderingCells(Sides, 1);

    /// <summary>The cells outside that lie straight off a side of the shape, this far away.</summary>
    public IReadOnlyCollection<Cell> GetBorderingCells(int distanceToBorder) => GetBorderingCells(SidesFromTheRight, distanceToBorder);

    /// <summary>The cells of the shape that miss one of their eight neighbours.</summary>
    public CellSet GetInnerRimCells()
    {
        var rim = ScratchList();
        foreach (var cell in cells)
        {
            foreach (var (x, y) in Around)
            {
                if (Holds(cell.X + x, cell.Y + y)) continue;
                rim.Add(cell);
                break;
            }
        }
        var set = new CellSet(rim.Count);
        foreach (var cell in rim) set.Add(cell);
        return set;
    }

    /// <summary>The step that leads away from the shape, as a cell; null if this one doesn't touch a side of it.</summary>
    public Cell? GetNextCellInBorderDirection(Cell borderCell)
    {
        foreach (var (x, y) in Sides)
            if (Holds(borderCell.X + x, borderCell.Y + y)) return Cell.GetCell(-x, -y);
        return null;
    }

    public bool Intersects(CellSet other)
    {
        if (!Bounds.Intersects(other.Bounds)) return false;
        foreach (var cell in other)
            if (Contains(cell)) return true;
        return false;
    }

    public bool Contains(CellSet other)
    {
        if (!Bounds.Contains(other.Bounds)) return false;
        foreach (var cell in other)
            if (!Contains(cell)) return false;
        return true;
    }

    /// <summary>They share a cell or a side of one. A common corner is no contact.</summary>
    public bool HasContactOrIntersects(CellSet other)
    {
        if (!Bounds.HasContactOrIntersects(other.Bounds)) return false;
        foreach (var cell in other)
            if (HasContactOrContains(cell)) return true;
        return false;
    }

    public bool HasContactOrContains(Cell cell)
    {
        if (Contains(cell)) return true;
        if (!Bounds.HasContactOrContains(cell)) return false;
        foreach (var (x, y) in Sides)
            if (Holds(cell.X + x, cell.Y + y)) return true;
        return false;
    }

    public bool HasSameShape(CellSet other, bool ignoreTranslation) => HasSameShape(this, other, ignoreTranslation);

    public static bool HasSameShape(CellSet set1, CellSet set2, bool ignoreTranslation)
    {
        if (set1.Count != set2.Count) return false;
        int tx = 0, ty = 0;
        if (ignoreTranslation)
        {
            Cell corner1 = set1.GetTopLeftCell(), corner2 = set2.GetTopLeftCell();
            (tx, ty) = (corner2.X - corner1.X, corner2.Y - corner1.Y);
        }
        foreach (var cell in set1)
            if (!set2.Holds(cell.X + tx, cell.Y + ty)) return false;
        return true;
    }

    /// <summary>A map of the bounds with this value on each cell of the shape.</summary>
    public Array2D<T> ToArray<T>(T data)
    {
        var map = new Array2D<T>(Bounds.Width, Bounds.Height, Bounds.X, Bounds.Y);
        foreach (var cell in cells) map.set(cell.X, cell.Y, data);
        return map;
    }

    public HashSet<Cell>.Enumerator GetEnumerator() => cells.GetEnumerator();
    IEnumerator<Cell> IEnumerable<Cell>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private bool Holds(int x, int y) => Holds(cells, x, y);
    private static bool Holds(HashSet<Cell> cells, int x, int y) => Cell.Find(x, y) is { } cell && cells.Contains(cell);

    private HashSet<Cell> GetBorderingCells((int X, int Y)[] sides, int distance)
    {
        var bordering = new HashSet<Cell>();
        foreach (var cell in cells)
        {
            foreach (var (x, y) in sides)
            {
                if (Holds(cell.X + x, cell.Y + y)) continue;
                var candidate = cell.Translated(x * distance, y * distance);
                if (!Contains(candidate)) bordering.Add(candidate);
            }
        }
        return bordering;
    }

    private Rectangle2D Measure()
    {
        Rectangle2D? measured = null;
        foreach (var cell in cells) measured = measured?.AddCell(cell) ?? new(cell.X, cell.Y, 1, 1);
        return measured ?? new(0, 0, 0, 0);
    }

    /// <summary>Empties the set and gives what it held, until the scratch list is needed again.</summary>
    private ReadOnlySpan<Cell> TakeAll()
    {
        var taken = ScratchList();
        taken.AddRange(cells);
        Clear();
        return CollectionsMarshal.AsSpan(taken);
    }

    /// <summary>One list a thread for what is only needed within a call.</summary>
    private static List<Cell> ScratchList()
    {
        scratch ??= [];
        scratch.Clear();
        return scratch;
    }
}
