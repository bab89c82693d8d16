using Halvorn.Core.Cells;

namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>
/// Packs the cells of one terrain as the client stores them: a zero, the number of rectangles, and each with place and size.
/// </summary>
internal static class TerrainBlob
{
    /// <summary>The client's map of terrains begins this far outside the park.</summary>
    private const int Margin = 20;

    public static string Pack(IEnumerable<(int X, int Y)> cells)
    {
        var shape = CellSet.FromCells(cells.Select(cell => Cell.GetCell(cell.X + Margin, cell.Y + Margin)));
        var rectangles = shape.GetLargestRectangles(byte.MaxValue).ToList();
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write((byte)0);
        writer.Write(rectangles.Count);
        foreach (var rectangle in rectangles)
        {
            writer.Write((short)rectangle.X);
            writer.Write((short)rectangle.Y);
            writer.Write((byte)rectangle.Width);
            writer.Write((byte)rectangle.Height);
        }
        return Convert.ToBase64String(stream.ToArray());
    }
}
