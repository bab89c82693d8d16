/*
 * Paints three circles and a black mark in the corner straight onto the canvas with SkiaSharp; the
 * scene stays empty.
 */
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Gallery;

/// <summary>A few shapes drawn by hand: whether the window and its colours are right.</summary>
public sealed class ShapesPage : IPage
{
    public void Open(Host host, SceneObject root) { }

    public void Draw(SKCanvas canvas, int width, int height)
    {
        canvas.Clear(new SKColor(0xFF, 0xFA, 0xEF));
        using var paint = new SKPaint { IsAntialias = true };
        SKColor[] colours = [SKColors.Red, SKColors.Green, SKColors.Blue];
        // The smaller limit keeps the circles apart and inside the window: 800 by 600 gives
        // min(100, 200) = 100, with centres at 200, 400 and 600.
        var radius = Math.Min(width / 8f, height / 3f);
        for (var i = 0; i < colours.Length; i++)
        {
            paint.Color = colours[i];
            canvas.DrawCircle(width * (i + 1) / 4f, height / 2f, radius, paint);
        }
        paint.Color = SKColors.Black;
        canvas.DrawRect(0, 0, 40, 20, paint);
    }
}
