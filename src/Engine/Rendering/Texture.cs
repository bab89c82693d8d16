using SkiaSharp;

namespace Halvorn.Engine.Rendering;

/// <summary>A picture on its way to a model: pixels of four bytes, red first, colours not multiplied by opacity, the lowest line first.</summary>
public sealed class Texture(int width, int height)
{
    private readonly byte[] pixels = new byte[width * height * 4];

    public int Width { get; } = width;
    public int Height { get; } = height;

    public bool Smooth { get; init; } = true;

    /// <summary>It is drawn again and again beyond its edges.</summary>
    public bool Repeats { get; init; }

    /// <summary>To be changed freely; <see cref="Apply"/> shows what has changed.</summary>
    public Span<byte> Pixels => pixels;

    /// <summary>A picture as Skia has it.</summary>
    public static Texture From(SKImage image)
    {
        var texture = new Texture(image.Width, image.Height);
        using var pixels = new SKBitmap(texture.Info);
        image.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
        texture.Flip(pixels.GetPixelSpan(), texture.pixels);
        return texture;
    }

    /// <summary>The picture as it is now, for windows and files.</summary>
    public SKImage ToImage()
    {
        var flipped = new byte[pixels.Length];
        Flip(pixels, flipped);
        return SKImage.FromPixelCopy(Info, flipped);
    }

    internal int Version { get; private set; } = 1;

    public void Apply() => Version++;

    private SKImageInfo Info => new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    /// <summary>Skia begins with the highest line.</summary>
    private void Flip(ReadOnlySpan<byte> from, Span<byte> to)
    {
        var line = Width * 4;
        for (var y = 0; y < Height; y++) from.Slice(y * line, line).CopyTo(to[((Height - 1 - y) * line)..]);
    }
}
