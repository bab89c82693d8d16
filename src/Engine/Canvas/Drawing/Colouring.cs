/*
 * Blends two colours channel by channel, keeping the alpha of the first, or scales the alpha of
 * one.
 */
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>Mixes colours and lets them fade.</summary>
public static class Colouring
{
    extension(SKColor colour)
    {
        public SKColor Mix(SKColor other, float share) => new(
            (byte)float.Lerp(colour.Red, other.Red, share),
            (byte)float.Lerp(colour.Green, other.Green, share),
            (byte)float.Lerp(colour.Blue, other.Blue, share),
            colour.Alpha);

        // Scales the alpha that is already there, and the cast cuts off fractions: 0.5 of 255
        // gives 127.
        public SKColor Fade(float opacity) => colour.WithAlpha((byte)(colour.Alpha * opacity));
    }
}
