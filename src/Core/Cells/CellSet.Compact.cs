namespace Halvorn.Core.Cells;

/// <summary>
/// The shape as rectangles, and the two forms in which it is stored and sent. Both begin with the number of rectangles; each follows
/// with x, y, 0, width, height and 1, either as bytes (places from -128 to 127) or as 32-bit numbers.
/// </summary>
public sealed partial class CellSet
{
    private const int MaxRectangles = byte.MaxValue, MaxSide = byte.MaxValue;

    /// <summary>The side of a park's grid. No shape that is read is larger, or lies farther from where it is anchored.</summary>
    private const int MaxExtent = 512;

    [ThreadStatic] private static HashSet<Cell>? scratchSet;

    private enum EnlargeDir { Left, Right, Bottom, Top }

    /// <summary>
    /// Cuts the shape into rectangles, each grown as far as it goes from the first cell that is left. The order of the cells decides
    /// how; no side gets longer than the limit.
    /// </summary>
    public IEnumerable<Rectangle2D> GetLargestRectangles(int maxRectSize)
    {
        var remaining = new HashSet<Cell>(Count);
        foreach (var cell in cells) remaining.Add(cell);
        // A hash set may shrink while it is gone through: what was taken doesn't come up.
        foreach (var start in remaining)
        {
            var (x, y, width, height) = TakeRectangle(remaining, start, maxRectSize);
            yield return new(x, y, width, height);
        }
    }

    /// <summary>The form with 32-bit numbers, the same for the same cells in whatever order they were added.</summary>
    public byte[] Pack()
    {
        var packed = new MemoryStream();
        FromCells(cells.OrderBy(static cell => cell.X).ThenBy(static cell => cell.Y)).SerializeCompactInt(new(packed));
        return packed.ToArray();
    }

    /// <summary>Reads either form.</summary>
    /// <returns>None if it is damaged or has no cells.</returns>
    public static CellSet? Unpack(byte[] packed)
    {
        var shape = new CellSet(0);
        try { return shape.DeserializeCompactInt(new(new MemoryStream(packed))) ? shape : null; }
        catch (Exception error) when (error is IOException or InvalidDataException) { return null; }
    }

    /// <summary>Whether what was packed has the form with bytes, which is too short for the other.</summary>
    public static bool IsByteForm(ReadOnlySpan<byte> packed) => packed.Length > 0 && packed.Length < 24 * packed[0] + 1;

    /// <summary>Writes the form with bytes.</summary>
    /// <exception cref="InvalidOperationException">The form can't hold this shape. Nothing is written.</exception>
    public void SerializeCompact(BinaryWriter target)
    {
        Span<Block> blocks = stackalloc Block[MaxRectangles];
        blocks = Cut(blocks);
        foreach (var (x, y, _, _) in blocks)
            if (x != (sbyte)x || y != (sbyte)y) throw new InvalidOperationException($"The cell {x}, {y} is too far away for bytes.");

        target.Write((byte)blocks.Length);
        foreach (var (x, y, width, height) in blocks)
            target.Write([(byte)x, (byte)y, 0, (byte)width, (byte)height, 1]);
    }

    /// <summary>Writes the form with 32-bit numbers.</summary>
    /// <exception cref="InvalidOperationException">The form can't hold this shape. Nothing is written.</exception>
    public void SerializeCompactInt(BinaryWriter target)
    {
        Span<Block> blocks = stackalloc Block[MaxRectangles];
        blocks = Cut(blocks);
        target.Write((byte)blocks.Length);
        foreach (var (x, y, width, height) in blocks)
            foreach (var number in (ReadOnlySpan<int>)[x, y, 0, width, height, 1]) target.Write(number);
    }

    /// <summary>Replaces the cells by those of the form with bytes.</summary>
    /// <param name="length">The number of rectangles if it has been read already, otherwise 0.</param>
    /// <returns>Whether there are any cells.</returns>
    public bool DeserializeCompact(BinaryReader source, byte length)
    {
        Clear();
        if (length == 0) length = source.ReadByte();
        return Read(source, length, static source =>
            Layer(source.ReadSByte(), source.ReadSByte(), source.ReadSByte(), source.ReadByte(), source.ReadByte(), source.ReadByte()));
    }

    /// <summary>Replaces the cells by those of the form with 32-bit numbers, or with bytes if the source is too short for that.</summary>
    /// <returns>Whether there are any cells.</returns>
    public bool DeserializeCompactInt(BinaryReader source)
    {
        Clear();
        var length = source.ReadByte();
        if (length > 0 && source.BaseStream.Length < 24 * length + 1) return DeserializeCompact(source, length);
        return Read(source, length, static source =>
            Layer(source.ReadInt32(), source.ReadInt32(), source.ReadInt32(), source.ReadUInt32(), source.ReadUInt32(),
            source.ReadUInt32()));
    }

    private bool Read(BinaryReader source, int length, Func<BinaryReader, Block> readBlock)
    {
        var blocks = new List<Block>(length);
        try
        {
            for (; length > 0; length--)
                if (readBlock(source) is { Width: > 0, Height: > 0 } block) blocks.Add(block);
        }
        // A source that breaks off leaves the cells that came before.
        finally { Fill(blocks); }
        return Count > 0;
    }

    private void Fill(List<Block> blocks)
    {
        if (blocks.Count == 0) return;
        // A cell that was once asked for stays for ever, so the whole is measured before the first.
        var (left, right) = (blocks.Min(static block => block.X), blocks.Max(static block => block.X + block.Width));
        var (bottom, top) = (blocks.Min(static block => block.Y), blocks.Max(static block => block.Y + block.Height));
        if (!Fits(left, right) || !Fits(bottom, top)) throw new InvalidDataException($"No shape reaches from {left}, {bottom} to {right}, {top}.");

        var read = ScratchSet();
        foreach (var block in blocks)
            for (var x = 0; x < block.Width; x++)
            for (var y = 0; y < block.Height; y++) read.Add(Cell.GetCell(block.X + x, block.Y + y));
        // Only now it is known how many there are.
        cells.EnsureCapacity(read.Count);
        foreach (var cell in read) Add(cell);

        static bool Fits(int start, int end) => start >= -MaxExtent && end <= MaxExtent && end - start <= MaxExtent;
    }

    private static Block Layer(int x, int y, int z, uint width, uint height, uint depth)
    {
        // Nobody writes longer sides or goes beyond the grid; a spoiled number would fill the memory with cells.
        if (width > MaxSide || height > MaxSide || IsBeyond(x, width) || IsBeyond(y, height))
            throw new InvalidDataException($"No shape has a rectangle of {width} by {height} cells at {x}, {y}.");
        return depth == 0 ? default : new(x, y, (int)width, (int)height);

        static bool IsBeyond(int start, uint length) => start < short.MinValue || start + length > short.MaxValue + 1;
    }

    private Span<Block> Cut(Span<Block> blocks)
    {
        var remaining = ScratchSet();
        foreach (var cell in cells) remaining.Add(cell);
        var count = 0;
        foreach (var start in remaining)
        {
            if (count == MaxRectangles) throw new InvalidOperationException($"The shape needs more than {MaxRectangles} rectangles.");
            blocks[count++] = TakeRectangle(remaining, start, MaxSide);
        }
        return blocks[..count];
    }

    private static HashSet<Cell> ScratchSet()
    {
        scratchSet ??= [];
        scratchSet.Clear();
        return scratchSet;
    }

    private static Block TakeRectangle(HashSet<Cell> remaining, Cell start, int maxSide)
    {
        var block = new Block(start.X, start.Y, 1, 1);
        while (TryEnlarge(EnlargeDir.Left) || TryEnlarge(EnlargeDir.Right)
            || TryEnlarge(EnlargeDir.Bottom) || TryEnlarge(EnlargeDir.Top)) { }
        for (var x = 0; x < block.Width; x++)
        for (var y = 0; y < block.Height; y++) remaining.Remove(Cell.GetCell(block.X + x, block.Y + y));
        return block;

        bool TryEnlarge(EnlargeDir side)
        {
            var (x, y, width, height) = block;
            var strip = side switch
            {
                EnlargeDir.Left => new Block(x - 1, y, 1, height),
                EnlargeDir.Right => new Block(x + width, y, 1, height),
                EnlargeDir.Bottom => new Block(x, y - 1, width, 1),
                _ => new Block(x, y + height, width, 1),
            };
            var widens = side is EnlargeDir.Left or EnlargeDir.Right;
            if ((widens ? width : height) == maxSide || !HoldsAll(remaining, strip)) return false;
            block = widens
                ? new(Math.Min(x, strip.X), y, width + 1, height)
                : new(x, Math.Min(y, strip.Y), width, height + 1);
            return true;
        }
    }

    private static bool HoldsAll(HashSet<Cell> cells, Block block)
    {
        for (var x = 0; x < block.Width; x++)
        for (var y = 0; y < block.Height; y++)
            if (!Holds(cells, block.X + x, block.Y + y)) return false;
        return true;
    }

    private readonly record struct Block(int X, int Y, int Width, int Height);
}
