/*
 * Fills its rectangle with Colour in a single call, and draws nothing at all while the alpha of
 * that colour is 0.
 */
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>One plain colour over its whole rectangle.</summary>
public class Wash : Element
{
    public SKColor Colour { get; set => Show(ref field, value); }

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        if (Colour.Alpha == 0) return;
        using var paint = new SKPaint { Color = Colour };
        canvas.DrawRect(area, paint);
    }
}
