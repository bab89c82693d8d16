using System.Numerics;
using Halvorn.Engine.Rendering;

namespace TextureActions;

/// <summary>Puts one picture onto another.</summary>
public static class TextureCombine
{
    /// <param name="overlayOffset">Where the overlay's lower left corner goes, in whole pixels.</param>
    /// <param name="mergeAlphaPixel">The background shines through where the overlay is see-through; otherwise it is replaced.</param>
    /// <param name="applyChanges">Whoever goes on to change the background can spare this until the end.</param>
    /// <returns>The background.</returns>
    public static Texture Combine(
        Texture background, Texture overlay, Vector2 overlayOffset, bool mergeAlphaPixel, bool applyChanges = true)
    {
        var (left, bottom) = ((int)overlayOffset.X, (int)overlayOffset.Y);
        if (left < 0 || bottom < 0 || left + overlay.Width > background.Width || bottom + overlay.Height > background.Height)
            throw new ArgumentOutOfRangeException(nameof(overlayOffset), overlayOffset, "The overlay reaches beyond the background.");

        for (var y = 0; y < overlay.Height; y++)
        {
            var from = overlay.Pixels.Slice(y * overlay.Width * 4, overlay.Width * 4);
            var to = background.Pixels.Slice(((bottom + y) * background.Width + left) * 4, from.Length);
            if (mergeAlphaPixel) Blend(from, to);
            else from.CopyTo(to);
        }
        if (applyChanges) background.Apply();
        return background;
    }

    private static void Blend(ReadOnlySpan<byte> from, Span<byte> to)
    {
        for (var i = 0; i < from.Length; i++)
        {
            var through = 1 - from[i | 3] / 255f;
            to[i] = (byte)MathF.Round(from[i] + (to[i] - from[i]) * through);
        }
    }
}
