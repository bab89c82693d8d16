using SkiaSharp;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>Draws icons and pictures so that they go with what is beneath them.</summary>
public static class Pictures
{
    extension(SKCanvas canvas)
    {
        /// <summary>An icon that doesn't exist leaves its place empty.</summary>
        /// <param name="on">The tone beneath, whose outline the icon takes over, or whose text colour if it is a sign.</param>
        public void Icon(string name, SKRect area, Tone? on = null, float opacity = 1)
        {
            if (IconBook.Find(name) is not { } icon) return;
            using var paint = new SKPaint { Color = SKColors.White.Fade(opacity), ColorFilter = on is null ? null : Matching(name, on) };
            icon.Draw(canvas, icon.PlaceIn(area), paint);
        }

        /// <summary>A picture as large as fits, standing on the lower edge of its area.</summary>
        public void Picture(Sprite picture, SKRect area, float opacity = 1, bool grey = false)
        {
            using var paint = new SKPaint { Color = SKColors.White.Fade(opacity), ColorFilter = grey ? Greyed : null };
            picture.Draw(canvas, picture.PlaceIn(area, Spot.Bottom), paint);
        }
    }

    internal static readonly SKColorFilter Greyed = SKColorFilter.CreateColorMatrix(
    [
        0.25f, 0.40f, 0.15f, 0, 0.14f,
        0.25f, 0.40f, 0.15f, 0, 0.12f,
        0.25f, 0.40f, 0.15f, 0, 0.09f,
        0, 0, 0, 1, 0,
    ]);

    /// <summary>For pictures that are masks: black parts take one colour, red ones the other.</summary>
    public static SKColorFilter Between(SKColor black, SKColor red) => SKColorFilter.CreateColorMatrix(
    [
        (red.Red - black.Red) / 255f, 0, 0, 0, black.Red / 255f,
        (red.Green - black.Green) / 255f, 0, 0, 0, black.Green / 255f,
        (red.Blue - black.Blue) / 255f, 0, 0, 0, black.Blue / 255f,
        0, 0, 0, 1, 0,
    ]);

    /// <summary>Lends an icon the colours of a tone: its outline, or for a sign its text colour.</summary>
    internal static SKColorFilter? Matching(string icon, Tone on) =>
        on.TextRim is { } rim ? InkTo(rim) : IconBook.IsSign(icon) ? WhiteTo(on.Text) : null;

    /// <summary>Turns the brown of the outlines into another colour and leaves white as it is.</summary>
    private static SKColorFilter InkTo(SKColor rim)
    {
        var ink = Theme.Colours.Ink;
        var (red, green, blue) = (Slope(rim.Red, ink.Red), Slope(rim.Green, ink.Green), Slope(rim.Blue, ink.Blue));
        return SKColorFilter.CreateColorMatrix([red, 0, 0, 0, 1 - red, 0, green, 0, 0, 1 - green, 0, 0, blue, 0, 1 - blue, 0, 0, 0, 1, 0]);

        static float Slope(byte to, byte from) => (255f - to) / (255f - from);
    }

    /// <summary>Gives the white of a sign a colour and drops its outline.</summary>
    private static SKColorFilter WhiteTo(SKColor colour)
    {
        var ink = Theme.Colours.Ink.Blue / 255f;
        return SKColorFilter.CreateColorMatrix(
        [
            0, 0, 0, 0, colour.Red / 255f,
            0, 0, 0, 0, colour.Green / 255f,
            0, 0, 0, 0, colour.Blue / 255f,
            0, 0, 1 / (1 - ink), 0, -ink / (1 - ink),
        ]);
    }
}
