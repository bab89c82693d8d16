using System.Collections.Concurrent;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>
/// Soft shadows of round-cornered shapes. Graphics cards blur each of them in several steps: so there is a small picture of each kind,
/// whose middle is stretched.
/// </summary>
internal static class Shades
{
    private static readonly ConcurrentDictionary<Form, SKImage> Known = [];

    /// <param name="Width">Of the shape itself, no wider than its corners need.</param>
    /// <param name="Blur">Its shadow reaches three times as far beyond it, and into it.</param>
    private sealed record Form(int Width, int Height, int Radius, int Blur)
    {
        public int Reach => 3 * Blur;
    }

    public static void Draw(SKCanvas canvas, SKRect area, float radius, float blur, SKColor colour)
    {
        var (round, soft) = ((int)MathF.Ceiling(radius), (int)MathF.Ceiling(blur));
        var most = 2 * (round + 3 * soft) + 1;
        var form = new Form(Math.Min((int)area.Width, most), Math.Min((int)area.Height, most), round, soft);
        if (form.Width <= 0 || form.Height <= 0) return;
        var image = Known.GetOrAdd(form, Make);
        using var paint = new SKPaint { Color = colour };
        var middle = SKRectI.Create(image.Width / 2, image.Height / 2, 1, 1);
        canvas.DrawImageNinePatch(image, middle, SKRect.Inflate(area, form.Reach, form.Reach), SKFilterMode.Linear, paint);
    }

    private static SKImage Make(Form form)
    {
        var (width, height) = (form.Width + 2 * form.Reach, form.Height + 2 * form.Reach);
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Alpha8));
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, form.Blur);
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = blur };
        surface.Canvas.DrawRoundRect(SKRect.Create(form.Reach, form.Reach, form.Width, form.Height), form.Radius, form.Radius, paint);
        return surface.Snapshot();
    }
}
