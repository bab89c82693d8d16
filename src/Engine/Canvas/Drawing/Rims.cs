using System.Collections.Concurrent;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>Lines around pictures. To find such a line is slow, and a map shows the same icon many times: so they are kept.</summary>
internal static class Rims
{
    /// <summary>Pixels of a unit, so that they are sharp on large windows too.</summary>
    private const float Grain = 2;

    /// <summary>While the player zooms, icons have many sizes.</summary>
    private const int Most = 200;

    private static readonly ConcurrentDictionary<Look, Sprite> Known = [];

    private sealed record Look(Sprite Picture, SKSize Size, SKColor Colour, float Width)
    {
        /// <summary>How far the line, with its soft edge, may reach.</summary>
        public float Margin => 2 * Width;
    }

    /// <param name="place">Where the picture itself goes.</param>
    public static void Draw(SKCanvas canvas, Sprite picture, SKRect place, SKColor colour, float width)
    {
        if (Known.Count > Most) Known.Clear();
        var look = new Look(picture, place.Size, colour, width);
        Known.GetOrAdd(look, Make).Draw(canvas, SKRect.Inflate(place, look.Margin, look.Margin));
    }

    /// <summary>The form of the picture in one colour, larger by the width of the line.</summary>
    private static Sprite Make(Look look)
    {
        // A soft edge, of which nearly all is made solid, is round at all corners.
        const float solid = 12;
        using var soft = SKImageFilter.CreateBlur(look.Width / 1.5f, look.Width / 1.5f);
        using var form = SKColorFilter.CreateColorMatrix(
        [
            0, 0, 0, 0, look.Colour.Red / 255f,
            0, 0, 0, 0, look.Colour.Green / 255f,
            0, 0, 0, 0, look.Colour.Blue / 255f,
            0, 0, 0, solid, -0.5f,
        ]);
        using var filter = SKImageFilter.CreateColorFilter(form, soft);
        using var paint = new SKPaint { ImageFilter = filter };
        var (width, height) = (look.Size.Width + 2 * look.Margin, look.Size.Height + 2 * look.Margin);
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(width * Grain), (int)MathF.Ceiling(height * Grain)));
        surface.Canvas.Scale(Grain);
        look.Picture.Draw(surface.Canvas, SKRect.Create(look.Margin, look.Margin, look.Size.Width, look.Size.Height), paint);
        return new Sprite("", surface.Snapshot(), SKRect.Create(width * Grain, height * Grain));
    }
}
