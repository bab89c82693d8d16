/*
 * Builds a new texture by asking a sampling function for each channel of each target pixel; the
 * source is only read. Both public methods supply such a function and leave the size checks and
 * the loop to Scale. They read the source through At, which deals with places beyond its edges.
 */
using Halvorn.Engine.Rendering;

namespace TextureActions;

/// <summary>Makes copies of a picture in another size.</summary>
public static class TextureScale
{
    /// <summary>Mixes the four nearest pixels.</summary>
    public static Texture ScaleBilinear(Texture source, int targetWidth, int targetHeight) =>
        Scale(source, targetWidth, targetHeight, smooth: true, (x, y, channel) =>
        {
            // A pixel's colour is that of its middle.
            float column = (float)x / targetWidth * source.Width - 0.5f, row = (float)y / targetHeight * source.Height - 0.5f;
            // Floor, not a bare cast, because the place can be negative: from 4 to 8 pixels wide,
            // x = 0 gives -0.5, so left is -1 and right is 0.5.
            int left = (int)MathF.Floor(column), bottom = (int)MathF.Floor(row);
            float right = column - left, top = row - bottom;
            return Mix(
                Mix(At(source, left, bottom, channel), At(source, left + 1, bottom, channel), right),
                Mix(At(source, left, bottom + 1, channel), At(source, left + 1, bottom + 1, channel), right), top);
        });

    /// <summary>Takes over single pixels as they are.</summary>
    public static Texture ScalePoint(Texture source, int targetWidth, int targetHeight)
    {
        // Source pixels per target pixel: from 4 to 8 wide this is 0.5, so x = 3 gives 1.5 and
        // takes column 1.
        float columns = (float)source.Width / targetWidth, rows = (float)source.Height / targetHeight;
        return Scale(source, targetWidth, targetHeight, smooth: false, (x, y, channel) =>
            At(source, (int)(columns * x), (int)(rows * y), channel));
    }

    private static Texture Scale(Texture source, int width, int height, bool smooth, Func<int, int, int, float> sample)
    {
        // Names the public methods' parameter, so that the exception fits what their caller
        // passed.
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(width, "targetWidth");
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(height, "targetHeight");
        var scaled = new Texture(width, height) { Smooth = smooth, Repeats = source.Repeats };
        var next = 0;
        // Rows, columns, then channels: next only counts up, so this order must match the layout
        // that At reads.
        for (var y = 0; y < height; y++)
        for (var x = 0; x < width; x++)
        for (var channel = 0; channel < 4; channel++) scaled.Pixels[next++] = (byte)MathF.Round(sample(x, y, channel));
        return scaled;
    }

    private static float At(Texture source, int x, int y, int channel)
    {
        // Adding the width first keeps the remainder from being negative: with 4 columns, -1
        // becomes 3 if the picture repeats, otherwise 0.
        x = source.Repeats ? (x + source.Width) % source.Width : Math.Clamp(x, 0, source.Width - 1);
        y = source.Repeats ? (y + source.Height) % source.Height : Math.Clamp(y, 0, source.Height - 1);
        return source.Pixels[(y * source.Width + x) * 4 + channel];
    }

    private static float Mix(float one, float other, float share) => one + (other - one) * share;
}
