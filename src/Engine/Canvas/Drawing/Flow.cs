/*
 * Cuts pieces off the sides of one shrinking rectangle, so the order of calls decides the layout:
 * a Left taken after a Top starts below it.
 */
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>Deals out an area piece by piece from its edges, with the same gap after each piece.</summary>
public sealed class Flow(SKRect area, float gap = Theme.Space.Medium)
{
    public SKRect Rest => area;

    public SKRect Top(float height)
    {
        var piece = area with { Bottom = area.Top + height };
        // The gap goes along with the piece: Top(20) from a height of 100 with a gap of 16 leaves
        // 64.
        area.Top += height + gap;
        return piece;
    }

    public SKRect Bottom(float height)
    {
        var piece = area with { Top = area.Bottom - height };
        area.Bottom -= height + gap;
        return piece;
    }

    public SKRect Left(float width)
    {
        var piece = area with { Right = area.Left + width };
        area.Left += width + gap;
        return piece;
    }

    public SKRect Right(float width)
    {
        var piece = area with { Left = area.Right - width };
        area.Right -= width + gap;
        return piece;
    }
}
