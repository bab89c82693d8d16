using System.Numerics;

namespace Halvorn.Engine.Rendering;

/// <summary>A picture on its way to a model: pixels of four bytes, red first, colours not multiplied by opacity, the lowest line first.</summary>
public sealed class Texture(int width, int height)
{
    private byte[] pixels = new byte[width * height * 4];

    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;

    public bool Smooth { get; init; } = true;

    /// <summary>It is drawn again and again beyond its edges.</summary>
    public bool Repeats { get; init; }

    /// <summary>By how much of itself it is moved on whatever shows it, as clouds drift and belts run. Repeat it for that.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>To be changed freely; <see cref="Apply"/> shows what has changed.</summary>
    public Span<byte> Pixels => pixels;

    internal int Version { get; private set; } = 1;

    public void Apply() => Version++;

    public void Resize(int width, int height)
    {
        (Width, Height, pixels) = (width, height, new byte[width * height * 4]);
        Apply();
    }
}
