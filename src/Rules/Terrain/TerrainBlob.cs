using System.Buffers.Binary;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rules.Terrain;

/// <summary>
/// The form in which the cells of one terrain are stored: a zero, the number of rectangles, and each with place and size.
/// </summary>
public static class TerrainBlob
{
    /// <summary>The map of terrains begins this far outside the park: so much is added to each cell.</summary>
    public const int Margin = 20;

    public const int MaxSide = byte.MaxValue;

    private const int Head = 5, Entry = 6;

    public static byte[] Write(IReadOnlyCollection<(int X, int Y, int Width, int Height)> rectangles)
    {
        var blob = new byte[Head + Entry * rectangles.Count];
        BinaryPrimitives.WriteInt32LittleEndian(blob.AsSpan(1), rectangles.Count);
        var at = Head;
        foreach (var (x, y, width, height) in rectangles)
        {
            BinaryPrimitives.WriteInt16LittleEndian(blob.AsSpan(at), (short)x);
            BinaryPrimitives.WriteInt16LittleEndian(blob.AsSpan(at + 2), (short)y);
            (blob[at + 4], blob[at + 5]) = ((byte)width, (byte)height);
            at += Entry;
        }
        return blob;
    }

    /// <returns>None if it is damaged: too short, or with cells outside the map. An empty one has no cells.</returns>
    public static List<(int X, int Y, int Width, int Height)>? Read(ReadOnlySpan<byte> blob)
    {
        if (blob.IsEmpty) return [];
        if (blob.Length < Head) return null;
        var count = BinaryPrimitives.ReadInt32LittleEndian(blob[1..]);
        if (count < 0 || count > (blob.Length - Head) / Entry) return null;
        var rectangles = new List<(int X, int Y, int Width, int Height)>(count);
        for (var at = Head; rectangles.Count < count; at += Entry)
        {
            var (x, y) = (BinaryPrimitives.ReadInt16LittleEndian(blob[at..]), BinaryPrimitives.ReadInt16LittleEndian(blob[(at + 2)..]));
            var (width, height) = (blob[at + 4], blob[at + 5]);
            if (x < 0 || y < 0 || x + width > ParkGrid.Size || y + height > ParkGrid.Size) return null;
            rectangles.Add((x, y, width, height));
        }
        return rectangles;
    }
}
