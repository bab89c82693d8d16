/*
 * Draws an icon and its text as one centred block, or just the centred text when there is no icon.
 */
using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>An icon and the words that belong to it, centred together.</summary>
public static class Captions
{
    extension(SKCanvas canvas)
    {
        public void Caption(string? icon, string text, TextStyle style, SKRect area, Tone? on = null, float opacity = 1, bool rich = false)
        {
            if (icon is null)
            {
                canvas.Write(text, style, area, Spot.Centre, rich: rich);
                return;
            }
            var iconSize = MathF.Round(style.Size * 1.5f);
            var gap = text == "" ? 0 : MathF.Round(style.Size * 0.35f);
            // Text that is too wide gets only what the icon and the gap leave, so that the block
            // is at most as wide as the area: at size 20 in a width of 200, that is 200 - 30 - 7 =
            // 163.
            var width = MathF.Min(style.WidthOf(text, rich), area.Width - iconSize - gap);
            var whole = area.Middle(iconSize + gap + width, area.Height);
            canvas.Icon(icon, SKRect.Create(whole.Left, MathF.Round(area.MidY - iconSize / 2), iconSize, iconSize), on, opacity);
            canvas.Write(text, style, whole with { Left = whole.Right - width }, Spot.Left, rich: rich);
        }
    }
}
