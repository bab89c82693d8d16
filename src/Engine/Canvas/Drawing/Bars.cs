using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>Bars that fill from the left.</summary>
public static class Bars
{
    /// <summary>From here on, the filled part is behind most of the label.</summary>
    private const float MostlyFull = 0.55f;

    extension(SKCanvas canvas)
    {
        /// <param name="framed">Otherwise there is only the filled part, which lies over another bar.</param>
        public void Bar(SKRect area, float value, Tone tone, string label = "", bool framed = true)
        {
            var radius = area.Height / 2;
            var track = area.Inset(2);
            if (framed)
            {
                canvas.Fill(area, radius, Theme.Colours.RimLight);
                canvas.Fill(track, radius - 2, Theme.Colours.SandDeep, Theme.Colours.Sand);
            }
            if (value > 0)
            {
                var filled = track with { Right = area.Left + 2 + MathF.Max(area.Height - 4, (area.Width - 4) * value) };
                canvas.Fill(filled, radius - 2, tone.Top, tone.Bottom);
                var shine = new SKRect(filled.Left + radius * 0.7f, filled.Top + 2, filled.Right - radius * 0.7f, filled.Top + 4);
                if (area.Height >= Theme.Sizes.Bar) canvas.Fill(shine, 1, SKColors.White.Fade(0.55f));
            }
            // White letters would be lost on the empty part.
            var (colour, rim) = value > MostlyFull ? (SKColors.White, tone.Rim) : (Theme.Colours.Ink, Theme.Colours.Sand);
            var letters = Theme.Texts.Label with { Font = Fonts.Bold, Colour = colour, Rim = rim };
            canvas.Write(label, letters, area.Inset(Theme.Space.Small, 0), Spot.Centre);
        }
    }
}
