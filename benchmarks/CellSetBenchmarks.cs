/*
 * Times CellSet operations on L-shaped sets and a stream in memory. Setup puts writer and reader
 * on that one stream, and the benchmarks rewind it before they write or read. Only a set of its
 * own is moved, so the others find theirs unchanged.
 */
using BenchmarkDotNet.Attributes;
using Halvorn.Core.Cells;

namespace Halvorn.Benchmarks;

/// <summary>Works on the shapes of enclosures of 400 cells.</summary>
[ShortRunJob, MemoryDiagnoser]
public class CellSetBenchmarks
{
    /// <summary>
    /// Each has 30 * 10 + 10 * 10 = 400 cells. The bounds of enclosure and neighbour overlap, but
    /// their cells only touch, between x = 9 and x = 10 for y from 15 to 19.
    /// </summary>
    private readonly CellSet enclosure = Corner(0, 0), neighbour = Corner(10, 15), moving = Corner(0, 0);
    private readonly MemoryStream stream = new();
    private BinaryWriter writer = null!;
    private BinaryReader reader = null!;

    [GlobalSetup]
    public void Write()
    {
        (writer, reader) = (new(stream), new(stream));
        // FromBytes needs these bytes even if ToBytes has not been measured before it.
        ToBytes();
    }

    [Benchmark]
    public bool Intersects() => enclosure.Intersects(neighbour);

    [Benchmark]
    public bool HasContactOrIntersects() => enclosure.HasContactOrIntersects(neighbour);

    [Benchmark]
    public bool HasSameShape() => enclosure.HasSameShape(neighbour, ignoreTranslation: true);

    [Benchmark]
    public void TranslateAndBack()
    {
        moving.Translate(1, 0);
        moving.Translate(-1, 0);
    }

    [Benchmark]
    public CellSet Clone() => enclosure.Clone();

    [Benchmark]
    public CellSet Translated() => enclosure.Translated(7, 7);

    [Benchmark]
    public CellSet GetInnerRimCells() => enclosure.GetInnerRimCells();

    [Benchmark]
    public void ToBytes()
    {
        stream.Position = 0;
        enclosure.SerializeCompact(writer);
    }

    [Benchmark]
    public CellSet FromBytes()
    {
        stream.Position = 0;
        var set = new CellSet(0, 0, 0, 0);
        set.DeserializeCompact(reader, 0);
        return set;
    }

    /// <summary>An enclosure around a corner.</summary>
    private static CellSet Corner(int x, int y)
    {
        var set = new CellSet(x, y, 30, 10);
        set.Add(x, y + 10, 10, 10);
        return set;
    }
}
