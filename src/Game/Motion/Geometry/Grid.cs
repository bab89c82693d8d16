namespace Halvorn.Fennic.Motion.Geometry;

/// <summary>A rectangle cut into square cells, each with a value that is looked up by position.</summary>
public partial class Grid<T>
{
    /// <summary>A block of cells: the index of its first, and how many columns and rows follow that one.</summary>
    public readonly record struct CellRegion(int Start, int Right, int Down);

    /// <summary>The four cells whose centres surround a point, and where it lies between them, across and down, from 0 to 1.</summary>
    public readonly record struct Probe(T TopLeft, T TopRight, T BottomLeft, T BottomRight, float U, float V);

    private const float Rim = 0.01f;

    private readonly float toGrid;
    private readonly Rectangle2D innerRegion;
    private readonly List<T> sampledData = [];

    /// <param name="region">It grows to whole cells.</param>
    public Grid(Rectangle2D region, float spacing)
    {
        (Spacing, toGrid, CellRadius) = (spacing, 1 / spacing, (float)(spacing * 0.7071067811865476));
        region.ExpandToGrid(spacing);
        (Region, innerRegion) = (region, region.Expanded(-Rim));

        int columns = Steps(region.X, region.Right), rows = Steps(region.Y, region.Bottom);
        if (columns > 0 && rows > 0) (Stride, Rows) = (columns, rows);
        RawData = new T[Stride * Rows];

        // Counted by adding up, as the centres are walked: dividing could round to another number of cells.
        int Steps(float from, float to)
        {
            var steps = 0;
            for (; from < to; from += spacing) steps++;
            return steps;
        }
    }

    public Rectangle2D Region { get; }
    public float Spacing { get; }

    /// <summary>Half the diagonal of a cell.</summary>
    public float CellRadius { get; }

    /// <summary>The number of columns.</summary>
    public int Stride { get; }

    public int Rows { get; }
    public int CellCount => RawData.Length;

    /// <summary>The cells row by row, from the top left.</summary>
    public T[] RawData { get; }

    public void Clear(T value) => Array.Fill(RawData, value);

    public void Clear(Func<T> generator)
    {
        for (var i = 0; i < RawData.Length; i++) RawData[i] = generator();
    }

    /// <summary>Off the grid it is the nearest cell of the edge.</summary>
    public T Sample(Vector2D p) => RawData[CellIndexClamped(p)];

    public T? SampleOrDefault(Vector2D p) => innerRegion.Contains(p) ? RawData[CellIndex(p)] : default;

    public void Chart(Vector2D p, T value) => RawData[CellIndexClamped(p)] = value;

    /// <summary>Only for points known to be on the grid.</summary>
    public void ChartRaw(Vector2D p, T value) => RawData[CellIndex(p)] = value;

    /// <summary>The cells that the rectangle covers, row by row, in a list that the next call fills anew.</summary>
    public List<T> SampleRegion(Rectangle2D rect)
    {
        sampledData.Clear();
        if (!Region.Overlaps(rect)) return sampledData;

        var cells = RegionIndicesClamped(rect);
        for (var row = 0; row <= cells.Down; row++) sampledData.AddRange(Row(cells, row));
        return sampledData;
    }

    /// <summary>An edge right on the border of a cell does not take in the next one.</summary>
    public CellRegion RegionIndicesClamped(Rectangle2D rect)
    {
        rect = rect.Intersection(Region);
        Vector2D first = InCells(rect.TopLeft), end = CgMath.Ceil(InCells(rect.BottomRight));
        int x0 = Math.Min(Stride - 1, Math.Max(0, (int)first.X)), y0 = Math.Min(Rows - 1, Math.Max(0, (int)first.Y));
        int x1 = Math.Min(Stride - 1, Math.Max(x0, (int)(end.X - 1.0))), y1 = Math.Min(Rows - 1, Math.Max(y0, (int)(end.Y - 1.0)));
        return new(x0 + y0 * Stride, x1 - x0, y1 - y0);
    }

    public Span<T> Row(CellRegion cells, int row) => RawData.AsSpan(cells.Start + row * Stride, cells.Right + 1);

    /// <summary>The nearest point that is safely on the grid.</summary>
    public Vector2D Constrain(Vector2D p) => innerRegion.Snapped(p);

    public Vector2D CellTopLeft(Vector2D p) => (p * toGrid).Floored() * Spacing;
    public Vector2D CellCenter(Vector2D p) => ((p * toGrid).Floored() + Vector2D.Half) * Spacing;

    /// <summary>Of the adjoining cell that the point leans towards most; of its own if it leans nowhere.</summary>
    public Vector2D NeighbourCellCenter(Vector2D pt)
    {
        var center = CellCenter(pt);
        var lean = (pt - center).DominantAxis;
        return lean.IsAlmostZero ? center : center + lean.Normalized() * Spacing;
    }

    protected int CellIndex(Vector2D p)
    {
        var cell = InCells(p);
        return (int)cell.X + Stride * (int)cell.Y;
    }

    protected int CellIndexClamped(Vector2D p)
    {
        var cell = InCells(p);
        return Math.Max(0, Math.Min(Stride - 1, (int)cell.X)) + Stride * Math.Max(0, Math.Min(Rows - 1, (int)cell.Y));
    }

    protected void SampleProbe(Vector2D p, out Probe probe)
    {
        var q = Constrain(p - Vector2D.Half * Spacing);
        var cell = ((q - Region.TopLeft) / Spacing).Floored();
        var between = (q - CellTopLeft(q)) / Spacing;

        int column = (int)cell.X, left = Stride * (int)cell.Y + column, right = column + 1 < Stride ? left + 1 : left;
        var down = left + Stride < CellCount ? Stride : 0;
        probe = new(RawData[left], RawData[right], RawData[left + down], RawData[right + down], between.X, between.Y);
    }

    private Vector2D InCells(Vector2D p) => (p - Region.TopLeft) * toGrid;
}
