using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>Small marks: a count, "New", a discount. Red wants something, blue is new, green is ready.</summary>
public static class Badges
{
    public const float Height = 24;

    private static readonly TextStyle Style = Theme.Texts.Small with { Font = Fonts.Bold };

    public static float WidthOf(string label) => MathF.Max(Height, Style.WidthOf(label) + 14);

    extension(SKCanvas canvas)
    {
        public void BadgeIn(string label, SKRect area, Tone? tone = null)
        {
            tone ??= Theme.Tones.Red;
            canvas.Plate(area, area.Height / 2, tone, Theme.Lines.Thin, Theme.Shadows.Button);
            canvas.Write(label, Style.On(tone), area.Inset(4, 0), Spot.Centre);
        }

        /// <summary>Sits on the upper right corner of its host, as wide as its words.</summary>
        public void Badge(string label, SKRect host, Tone? tone = null) =>
            canvas.BadgeIn(label, SKRect.Create(host.Right + 8 - WidthOf(label), host.Top - 8, WidthOf(label), Height), tone);
    }
}
