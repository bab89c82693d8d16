/*
 * Paints a plate from back to front, in the three shades of its style.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>A round plate, seen from the front and a little above, for something to stand on.</summary>
public sealed class Podium : Element
{
    private const float Thickness = 10;

    public Tone Style { get; set => Show(ref field, value); } = Theme.Tones.Green;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        // Both ovals are equally high: in an area 50 high, the upper spans 0 to 40 and the lower
        // 10 to 50.
        var top = area with { Bottom = area.Bottom - Thickness };
        using var paint = new SKPaint { IsAntialias = true, Color = Style.Lip };
        canvas.DrawOval(area with { Top = area.Top + Thickness }, paint);
        // Joins the ovals where they are widest, here from 20 to 30, so that the side has no
        // notches.
        canvas.DrawRect(top.Left, top.MidY, top.Width, Thickness, paint);
        paint.Color = Style.Bottom;
        canvas.DrawOval(top, paint);
        paint.Color = Style.Top;
        canvas.DrawOval(SKRect.Inflate(top, -8, -4), paint);
    }
}
