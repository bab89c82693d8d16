using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <summary>The parts of a picture that have to be drawn anew. Far apart they stay apart: one around both would be far larger.</summary>
internal sealed class Region
{
    private const int Most = 16;

    /// <summary>Two parts become one if that has at most so many times their size. Each part takes a look at all that is in the picture.</summary>
    private const float Waste = 1.5f;

    private readonly List<SKRect> parts = [];

    public int Count => parts.Count;
    public SKRect this[int part] => parts[part];

    public void Clear() => parts.Clear();

    public void Add(SKRect part)
    {
        if (part.IsEmpty) return;
        while (FindPartner(part) is >= 0 and var partner)
        {
            part = SKRect.Union(part, parts[partner]);
            parts.RemoveAt(partner);
        }
        parts.Add(part);
    }

    /// <returns>The place of the part that it goes with best; -1 if it should stay alone.</returns>
    private int FindPartner(SKRect part)
    {
        var (best, least) = (-1, parts.Count < Most ? Waste : float.MaxValue);
        for (var i = 0; i < parts.Count; i++)
        {
            var waste = SizeOf(SKRect.Union(part, parts[i])) / (SizeOf(part) + SizeOf(parts[i]));
            if (waste <= least) (best, least) = (i, waste);
        }
        return best;
    }

    private static float SizeOf(SKRect part) => part.Width * part.Height;
}
