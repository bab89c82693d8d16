/*
 * Shapes text with HarfBuzz and gives measures for letters of size 1, so that one result serves
 * texts of any size. Shape looks into the store for the direction asked for and calls Shaped only
 * for what is missing there. The stores bear several threads at once, while the shaper is locked
 * whenever it works.
 */
using System.Collections.Concurrent;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Halvorn.Engine.Text;

/// <summary>One typeface, which turns characters into glyphs by its own rules and remembers those that it has shaped.</summary>
internal sealed class Face
{
    private const int MostKept = 8192;

    private readonly ConcurrentDictionary<string, Glyphs> rightward = [], leftward = [];
    private readonly HarfBuzzSharp.Font shaper;
    private readonly SKFont glyphs;
    private readonly float unit;

    public Face(SKTypeface typeface)
    {
        Typeface = typeface;
        glyphs = new SKFont(typeface, 1);
        using var data = typeface.OpenStream(out var index).ToHarfBuzzBlob();
        using var face = new HarfBuzzSharp.Face(data, index) { UnitsPerEm = typeface.UnitsPerEm };
        shaper = new HarfBuzzSharp.Font(face);
        shaper.SetFunctionsOpenType();
        shaper.SetScale(typeface.UnitsPerEm, typeface.UnitsPerEm);
        unit = 1f / typeface.UnitsPerEm;
        CapHeight = glyphs.Metrics.CapHeight;
    }

    public SKTypeface Typeface { get; }

    /// <summary>Of letters of size 1.</summary>
    public float CapHeight { get; }

    public bool Has(int character) => glyphs.GetGlyph(character) != 0;

    public Glyphs Shape(ReadOnlySpan<char> text, bool toLeft)
    {
        var known = toLeft ? leftward : rightward;
        if (known.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out var shaped)) return shaped;
        // The whole store is emptied once it is full, so that texts which keep changing can't fill
        // the memory. Glyphs handed out before stay valid.
        if (known.Count >= MostKept) known.Clear();
        return known[text.ToString()] = Shaped(text, toLeft);
    }

    private Glyphs Shaped(ReadOnlySpan<char> text, bool toLeft)
    {
        using var buffer = new Buffer();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        // This has to follow the guess, which may set a direction too: the caller's choice must
        // win.
        buffer.Direction = toLeft ? Direction.RightToLeft : Direction.LeftToRight;
        lock (shaper) shaper.Shape(buffer);

        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        var count = infos.Length;
        var (ids, clusters) = (new ushort[count], new int[count]);
        var (advances, x, y) = (new float[count], new float[count], new float[count]);
        var width = 0f;
        for (var i = 0; i < count; i++)
        {
            ids[i] = (ushort)infos[i].Codepoint;
            // An index into the given text in UTF-16 units. In text that runs to the left it falls
            // from glyph to glyph.
            clusters[i] = (int)infos[i].Cluster;
            // With 2048 units per em, an advance of 1024 becomes 0.5.
            advances[i] = places[i].XAdvance * unit;
            x[i] = width + places[i].XOffset * unit;
            // HarfBuzz counts y upward, Skia downward.
            y[i] = -places[i].YOffset * unit;
            width += advances[i];
        }
        return new Glyphs(ids, clusters, advances, x, y, width);
    }
}
