/*
 * Paints a round key with an icon and, while the pointer rests on it, a bubble with the hint to
 * its right. The bubble lies outside the button's own rectangle, so Bleed has to grow with the
 * hint.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A round button that carries only a sign.</summary>
public class IconButton : Control
{
    private static readonly TextStyle Letters = Theme.Texts.Label with { Colour = Theme.Colours.Cream };

    [IconName]
    public string Icon { get; set => Show(ref field, value); } = "";

    public Tone Style { get; set => Show(ref field, value); } = Theme.Tones.Cream;

    /// <summary>Shown beside it while the pointer is on it.</summary>
    [Words]
    public string Hint { get; set => Show(ref field, value); } = "";

    /// <summary>What waits there: a count or an exclamation mark.</summary>
    public string? News { get; set => Show(ref field, value); }

    /// <summary>
    /// The bubble begins 4 beside the button and is 24 wider than its words, so it ends 28 plus the
    /// words away; 32 leaves 4 to spare. Change these numbers together with those in PaintControl.
    /// </summary>
    protected override float Bleed => Hint == "" ? 8 : Letters.WidthOf(Hint) + 32;

    protected override Extent MeasureWidth() => Extent.Fixed(Theme.Sizes.Button);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(width);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        canvas.Key(area, area.Height / 2, Style, State);
        var size = MathF.Round(area.Height * 0.58f);
        canvas.Icon(Icon, FaceOf(area).Middle(size, size), Style.In(State), Opacity);
        if (News is not null) canvas.Badge(News, area.Inset(4));
        // State puts Pressed and Disabled before Hover, so the hint goes away during a press and
        // doesn't come on a disabled button.
        if (Hint == "" || State != State.Hover) return;

        var bubble = SKRect.Create(area.Right + 4, area.MidY - 14, Letters.WidthOf(Hint) + 24, 28);
        canvas.Fill(bubble, 14, Theme.Colours.Bubble);
        canvas.Write(Hint, Letters, bubble, Spot.Centre);
    }
}
