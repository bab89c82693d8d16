using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Photos;

/// <summary>The four corners that one sees in a camera. One looks and points through it.</summary>
public sealed class PhotoFinder : Element
{
    private const float Arm = 40, Stroke = 5;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        // The inner corner of each, and which way its arms go.
        foreach (var (x, y, across, down) in new[]
                 {
                     (area.Left, area.Top, 1, 1), (area.Right, area.Top, -1, 1), (area.Left, area.Bottom, 1, -1),
                     (area.Right, area.Bottom, -1, -1),
                 })
        {
            using var builder = new SKPathBuilder();
            builder.MoveTo(x, y + Arm * down);
            builder.LineTo(x, y);
            builder.LineTo(x + Arm * across, y);
            using var corner = builder.Detach();
            using var paint = new SKPaint
            {
                IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
            };
            (paint.Color, paint.StrokeWidth) = (Theme.Colours.Ink.Fade(0.4f), Stroke + 3);
            canvas.DrawPath(corner, paint);
            (paint.Color, paint.StrokeWidth) = (SKColors.White, Stroke);
            canvas.DrawPath(corner, paint);
        }
    }
}
