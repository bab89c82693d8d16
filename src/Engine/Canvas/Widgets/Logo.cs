/*
 * Paints a word letter by letter in several passes, with a picture behind it. Paint derives all
 * sizes but the hops from the height and calls Write once for each coat and once more for the
 * light. Write has to place the letters alike each time, or the coats would no longer lie on each
 * other.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>The game's name: letters that hop, a paw as the dot of the i, and somebody sitting on them.</summary>
public class Logo : Element
{
    /// <summary>
    /// The hop is in canvas units, and a negative one lifts the letter; the tilt is in degrees,
    /// clockwise if positive.
    /// </summary>
    private static readonly (string Letter, float Hop, float Tilt)[] Letters =
        [("F", 0, -5), ("e", -4, 3), ("n", 3, -2), ("n", -3, 2), ("ı", 3, -2), ("c", -2, 4)];

    /// <summary>Who sits on the name.</summary>
    public Sprite? Picture { get; set => Show(ref field, value); }

    /// <summary>The first and the last letter stand out at the sides.</summary>
    protected override float Bleed => 24;

    protected override Extent MeasureWidth() => Extent.Fixed(720);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(width * 4 / 9);

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        var size = area.Height * 0.6f;
        var letters = new TextStyle(size, Fonts.Bold, new(0xFFF58F26));
        // From the widest rim to none. The whole word gets one coat before the next begins, so no
        // letter's rim covers its neighbour's face. At a height of 320 the size is 192, and the
        // rims are about 23 and 13.
        TextStyle[] coats =
        [
            letters with { Colour = Theme.Colours.Ink, Rim = Theme.Colours.Ink, RimWidth = size * 0.12f },
            letters with { Colour = SKColors.White, Rim = SKColors.White, RimWidth = size * 0.07f },
            letters,
        ];
        var seat = new SKPoint(area.MidX - size * 0.12f, area.Top + area.Height * 0.28f);
        if (Picture is { } picture) canvas.Picture(picture, Areas.Around(seat, area.Height * 0.56f, area.Height * 0.56f));
        foreach (var coat in coats) Write(canvas, coat, area);

        // Light falls on the upper half.
        canvas.Save();
        canvas.ClipRect(area with { Bottom = area.Bottom - size * 0.46f });
        Write(canvas, letters with { Colour = new(0xFFFFB74A) }, area);
        canvas.Restore();
    }

    private static void Write(SKCanvas canvas, TextStyle style, SKRect area)
    {
        // Measured without the rim, so that each coat gets the same widths.
        var plain = style with { Rim = null };
        var gap = style.Size * 0.09f;
        // Centres the word; the gap after the last letter is taken off again, since gaps stand
        // only between letters.
        var x = area.MidX - (Letters.Sum(letter => plain.WidthOf(letter.Letter) + gap) - gap) / 2;
        foreach (var (letter, hop, tilt) in Letters)
        {
            var place = SKRect.Create(x, area.Bottom - style.Size * 0.92f + hop, plain.WidthOf(letter), style.Size * 0.8f);
            canvas.Save();
            canvas.RotateDegrees(tilt, place.MidX, place.MidY);
            // The room is wider than the letter was measured, but the next one still starts from
            // the measured edge.
            canvas.Write(letter, style, place with { Right = place.Right + style.Size });
            var dot = new SKPoint(place.MidX, place.Top + style.Size * 0.04f);
            if (letter == "ı") canvas.Icon("paw", Areas.Around(dot, style.Size * 0.32f, style.Size * 0.32f));
            canvas.Restore();
            x = place.Right + gap;
        }
    }
}
