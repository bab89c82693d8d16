/*
 * Parses the binary table of a sheet into entries. Load reads width, height and count, then all
 * places, all trims and at last all names, so the parts must be read in this order and are joined
 * by index. The properties are set only after everything was read: a load that throws leaves the
 * previous values in place.
 */
using System.Text;

namespace Halvorn.Core.Resources;

/// <summary>Where each sprite lies on a sheet, measured from the lower left. Read from the file (TXA) beside the picture.</summary>
public sealed class SpriteSheet
{
    /// <summary>
    /// An entry takes at least 33 bytes: two groups of four integers and the zero that ends its
    /// name.
    /// </summary>
    private const int HeaderLength = 3 * sizeof(int), EntryLength = 8 * sizeof(int) + 1;

    public IReadOnlyList<Entry> Entries { get; private set; } = [];
    public int Width { get; private set; }
    public int Height { get; private set; }

    public void Load(byte[] bytes)
    {
        if (bytes is not { Length: >= HeaderLength }) throw new TXAParseExeption("Metadata missing or currupt!");
        using var reader = new BinaryReader(new MemoryStream(bytes));
        int width = reader.ReadInt32(), height = reader.ReadInt32(), count = Math.Max(0, reader.ReadInt32());
        // Checked before the arrays are allocated, so their size is bounded by the data. With 100
        // bytes, (100 - 12) / 33 allows 2 entries.
        if (count > (bytes.Length - HeaderLength) / EntryLength) throw new EndOfStreamException();

        var places = ReadFours(reader, count);
        var trims = ReadFours(reader, count);
        var entries = new Entry[count];
        for (var i = 0; i < count; i++)
        {
            var (left, top, placeWidth, placeHeight) = places[i];
            var (trimmedLeft, trimmedTop, trimmedRight, trimmedBottom) = trims[i];
            // The file measures from the upper edge: with height 256, top 10 and placeHeight 50,
            // the sprite's lower edge lies at 256 - 10 - 50 = 196.
            entries[i] = new(
                ReadName(reader), left, height - top - placeHeight, placeWidth, placeHeight,
                trimmedLeft, trimmedRight, trimmedTop, trimmedBottom);
        }
        (Width, Height, Entries) = (width, height, entries);
    }

    private static (int, int, int, int)[] ReadFours(BinaryReader reader, int count)
    {
        var fours = new (int, int, int, int)[count];
        for (var i = 0; i < count; i++) fours[i] = (reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
        return fours;
    }

    private static string ReadName(BinaryReader reader)
    {
        // Bytes are collected and decoded together, because one UTF-8 character may span several.
        var name = new List<byte>();
        while (reader.ReadByte() is var letter and not 0) name.Add(letter);
        return Encoding.UTF8.GetString([.. name]);
    }

    /// <summary>One sprite: its place on the sheet and what was cut off around it.</summary>
    public readonly record struct Entry(
        string Name, int SourceLeft, int SourceTop, int SourceWidth, int SourceHeight,
        int TrimmedLeft, int TrimmedRight, int TrimmedTop, int TrimmedBottom);
}
