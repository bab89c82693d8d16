namespace Halvorn.Fennic.Motion.Geometry;

// The ways to walk over the cells. Their orders decide ties in the navigation.
public partial class Grid<T>
{
    private static readonly Point2D[] Neighbours =
        [new(1, 0), new(0, 1), new(-1, 0), new(0, -1), new(1, -1), new(1, 1), new(-1, 1), new(-1, -1)];

    /// <summary>Column by column.</summary>
    public IEnumerable<Vector2D> CellsCenters => CentersOf(Region);

    public IEnumerable<Vector2D> CellsCentersInRegion(Rectangle2D rect)
    {
        var bounds = Region.Intersection(rect);
        bounds.ExpandToGrid(Spacing);
        return CentersOf(bounds);
    }

    /// <summary>Right, down, left, up.</summary>
    public IEnumerable<T> Sample4Connected(Vector2D p) => NeighboursOf(p, 4);

    /// <summary>The four at the sides, then the corners clockwise from the top right.</summary>
    public IEnumerable<T> Sample8Connected(Vector2D p) => NeighboursOf(p, 8);

    /// <summary>Clockwise from the top left. A single row or column is walked there and back.</summary>
    public IEnumerable<T> SamplePerimeter(Rectangle2D rect)
    {
        if (!Region.Overlaps(rect)) yield break;
        var cells = RegionIndicesClamped(rect);
        for (var step = 0; step < PerimeterLength(cells); step++) yield return OnPerimeter(cells, step);
    }

    /// <summary>The cell under the point, then growing diamonds around it.</summary>
    /// <param name="range">In cells.</param>
    public IEnumerable<T> SampleOutward(Vector2D p, float range)
    {
        int x = (int)InCells(p).X, y = (int)InCells(p).Y;
        if (Has(x, y)) yield return At(x, y);

        var rings = (int)Math.Ceiling(range * 1.4142135623730951);
        for (var ring = 1; ring <= rings; ring++)
        for (var j = (int)MathF.Max(0, ring - range); j < ring && j <= range; j++)
        {
            var k = ring - j;
            if (Has(x - k, y - j)) yield return At(x - k, y - j);
            if (Has(x + k, y + j)) yield return At(x + k, y + j);
            if (Has(x + j, y - k)) yield return At(x + j, y - k);
            if (Has(x - j, y + k)) yield return At(x - j, y + k);
        }
    }

    /// <summary>The cells of the rectangle in a clockwise spiral from its centre.</summary>
    public IEnumerable<T> SampleRegionOutward(Rectangle2D rect)
    {
        if (!Region.Overlaps(rect)) yield break;
        var cells = RegionIndicesClamped(rect);
        var (top, left) = Math.DivRem(cells.Start, Stride);
        var (centerY, centerX) = Math.DivRem(CellIndexClamped(rect.Center), Stride);

        int dx = 0, dy = -1, remaining = (cells.Right + 1) * (cells.Down + 1);
        for (int ox = 0, oy = 0; remaining > 0; ox += dx, oy += dy)
        {
            int x = centerX + ox, y = centerY + oy;
            if (x >= left && x <= left + cells.Right && y >= top && y <= top + cells.Down)
            {
                remaining--;
                yield return At(x, y);
            }

            if (ox == oy || ox < 0 && oy == -ox || ox > 0 && ox == 1 - oy) (dx, dy) = (-dy, dx);
        }
    }

    /// <summary>With <see cref="OnPerimeter"/>, the walk of <see cref="SamplePerimeter"/> for those who may leave no garbage.</summary>
    protected static int PerimeterLength(CellRegion cells) => Math.Max(1, 2 * (cells.Right + cells.Down));

    protected T OnPerimeter(CellRegion cells, int step)
    {
        // The way back mirrors the way there.
        var half = cells.Right + cells.Down;
        return RawData[cells.Start + (step <= half ? There(step) : There(half) - There(step - half))];

        int There(int steps) => Math.Min(steps, cells.Right) + Math.Max(0, steps - cells.Right) * Stride;
    }

    private IEnumerable<Vector2D> CentersOf(Rectangle2D bounds)
    {
        for (var x = bounds.X; x < bounds.Right; x += Spacing)
        for (var y = bounds.Y; y < bounds.Bottom; y += Spacing)
            yield return new(x + Spacing * 0.5f, y + Spacing * 0.5f);
    }

    private IEnumerable<T> NeighboursOf(Vector2D p, int count)
    {
        var (y, x) = Math.DivRem(CellIndexClamped(p), Stride);
        foreach (var (dx, dy) in Neighbours.Take(count))
            if (Has(x + dx, y + dy)) yield return At(x + dx, y + dy);
    }

    private bool Has(int x, int y) => x >= 0 && x < Stride && y >= 0 && y < Rows;
    private T At(int x, int y) => RawData[x + y * Stride];
}
