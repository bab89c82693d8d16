using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rules.Enclosures;

/// <summary>Where an enclosure can grow and shrink: its blocks lie edge to edge, from its anchor on.</summary>
/// <param name="Width">Of a block, as the enclosure is turned.</param>
/// <param name="Height">The same.</param>
/// <param name="GrowsX">It may get wider.</param>
/// <param name="GrowsY">It may get deeper.</param>
public sealed record BlockGrid(
    int AnchorX, int AnchorY, int Width = BlockGrid.Side, int Height = BlockGrid.Side, bool GrowsX = true, bool GrowsY = true)
{
    public const int Side = 4;

    /// <summary>For an enclosure that may not grow every way: it gets whole strips along the other axis.</summary>
    /// <param name="allowed">Along which of its own axes it may grow.</param>
    /// <param name="strip">How long a strip is along an axis on which it may not.</param>
    public static BlockGrid Limited(int anchorX, int anchorY, int rotation, (bool X, bool Z) allowed, (int X, int Z) strip)
    {
        var (width, height) = (allowed.X ? Side : strip.X, allowed.Z ? Side : strip.Z);
        return rotation % 180 == 0
            ? new(anchorX, anchorY, width, height, allowed.X, allowed.Z)
            : new(anchorX, anchorY, height, width, allowed.Z, allowed.X);
    }

    /// <summary>The blocks that could be added to these cells, from the front to the back.</summary>
    public List<EnclosureBlock> Around(HashSet<(int X, int Y)> cells)
    {
        var owned = Within(cells);
        var sideways = owned.SelectMany(block =>
            (EnclosureBlock[])[block with { X = block.X - Width }, block with { X = block.X + Width }]);
        var lengthways = owned.SelectMany(block =>
            (EnclosureBlock[])[block with { Y = block.Y - Height }, block with { Y = block.Y + Height }]);
        return InOrder((GrowsX ? sideways : []).Concat(GrowsY ? lengthways : [])
            .Where(block => block.Cells.All(cell => ParkGrid.Contains(cell.X, cell.Y) && !cells.Contains(cell))));
    }

    /// <summary>The blocks that these cells are made of, from the front to the back.</summary>
    public List<EnclosureBlock> Within(HashSet<(int X, int Y)> cells) => InOrder(cells
        .Where(cell => (cell.X - AnchorX) % Width == 0 && (cell.Y - AnchorY) % Height == 0)
        .Select(corner => new EnclosureBlock(corner.X, corner.Y, Width, Height)).Where(block => block.Cells.All(cells.Contains)));

    /// <summary>Something is left, and one fence goes around it.</summary>
    public static bool CanSpare(HashSet<(int X, int Y)> cells, EnclosureBlock block) => Shapes.CanBeFenced([.. cells.Except(block.Cells)]);

    /// <summary>Where an animal is put whose cell has been given up: the nearest one that is left, clear of the fence.</summary>
    public static (int X, int Y) Refuge(HashSet<(int X, int Y)> left, int x, int y) => left.Where(cell => Shapes.IsInside(left, cell))
        .MinBy(cell => ((cell.X - x) * (cell.X - x) + (cell.Y - y) * (cell.Y - y), cell.X, cell.Y));

    private static List<EnclosureBlock> InOrder(IEnumerable<EnclosureBlock> blocks) =>
        [.. blocks.Distinct().OrderBy(static block => (block.Y, block.X))];
}
