using System.Numerics;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>A picture that the interface shows: drawn by lines, so that it is sharp at any size, or made of pixels.</summary>
public sealed class Sprite
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly SKPicture? lines;
    private readonly SKImage? pixels;
    private readonly SKRect part;

    public Sprite(string name, SKPicture lines)
    {
        (Name, this.lines) = (name, lines);
        part = lines.CullRect;
    }

    /// <param name="part">What is to be seen of the image; all of it unless this is given.</param>
    public Sprite(string name, SKImage pixels, SKRect? part = null)
    {
        (Name, this.pixels) = (name, pixels);
        this.part = part ?? SKRect.Create(pixels.Width, pixels.Height);
    }

    public string Name { get; set; }

    /// <summary>In pixels, or in the units that it was drawn with.</summary>
    public Vector2 Size => new(part.Width, part.Height);

    /// <summary>A picture from a file's bytes; none if they are no picture.</summary>
    /// <param name="decode">Otherwise it is decoded when it is first shown, and takes little memory until then.</param>
    public static Sprite? Read(string name, ReadOnlySpan<byte> bytes, bool decode = true)
    {
        using var data = SKData.CreateCopy(bytes);
        var image = SKImage.FromEncodedData(data);
        if (decode) image = image?.ToRasterImage(true);
        return image is null ? null : new Sprite(name, image);
    }

    /// <summary>The bytes of a file with this picture: PNG, or JPEG for photographs.</summary>
    public byte[] Write(bool photo = false)
    {
        using var image = ToImage();
        using var data = image.Encode(photo ? SKEncodedImageFormat.Jpeg : SKEncodedImageFormat.Png, 90);
        return data.ToArray();
    }

    /// <summary>What is to be seen of it, for those who read many of its pixels or put it onto a model.</summary>
    public SKImage ToImage()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(part.Width), (int)MathF.Ceiling(part.Height)));
        Draw(surface.Canvas, SKRect.Create(part.Width, part.Height));
        return surface.Snapshot();
    }

    /// <summary>The colour of one pixel, counted from the upper left corner; clear outside.</summary>
    public SKColor ColourAt(int x, int y)
    {
        using var pixel = new SKBitmap(1, 1);
        using var canvas = new SKCanvas(pixel);
        canvas.Clear(SKColors.Transparent);
        Draw(canvas, SKRect.Create(-x, -y, part.Width, part.Height));
        return pixel.GetPixel(0, 0);
    }

    /// <summary>As large as fits into an area without being stretched.</summary>
    public SKRect PlaceIn(SKRect area, Spot at = Spot.Centre)
    {
        var scale = MathF.Min(area.Width / part.Width, area.Height / part.Height);
        var (width, height) = (part.Width * scale, part.Height * scale);
        var share = Element.ShareOf(at);
        return SKRect.Create(area.Left + (area.Width - width) * share.X, area.Top + (area.Height - height) * (1 - share.Y), width, height);
    }

    public void Draw(SKCanvas canvas, SKRect place, SKPaint? paint = null)
    {
        if (pixels is not null)
        {
            canvas.DrawImage(pixels, part, place, Smooth, paint);
            return;
        }
        canvas.Save();
        canvas.Translate(place.Left, place.Top);
        canvas.Scale(place.Width / part.Width, place.Height / part.Height);
        if (Changes(paint)) canvas.DrawPicture(lines!, paint);
        else canvas.DrawPicture(lines!);
        canvas.Restore();
    }

    /// <summary>With a paint, lines are first drawn onto a layer of their own: that takes many times as long.</summary>
    private static bool Changes(SKPaint? paint) =>
        paint is { Color.Alpha: < 255 } or { ColorFilter: not null } or { ImageFilter: not null } or { BlendMode: not SKBlendMode.SrcOver };
}
