/*
 * Draws a Label whose text alone decides the width, while the height is fixed. Count has no store
 * of its own: it writes Label, so whichever of the two is set last shows, and 1200 becomes "1200"
 * without separators.
 */
using System.Globalization;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A small mark: a count, "New", a discount.</summary>
public class Badge : Element
{
    [Words]
    public string Label { get; set => Change(ref field, value); } = "";

    /// <summary>Shows a number.</summary>
    public int Count { set => Label = value.ToString(CultureInfo.CurrentCulture); }

    public Tone Style { get; set => Show(ref field, value); } = Theme.Tones.Red;

    protected override Extent MeasureWidth() => Extent.Fixed(Badges.WidthOf(Label));

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Badges.Height);

    protected override void Paint(SKCanvas canvas, SKRect area) => canvas.BadgeIn(Label, area, Style);
}
