/*
 * Paints an icon, a label and perhaps a badge in one line. It has a ground only while hovered or
 * pressed; otherwise what lies behind shows through.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A line of a menu that lies over the park.</summary>
public class MenuItem : Control
{
    [Words]
    public string Label { get; set => Change(ref field, value); } = "";

    [IconName]
    public string Icon { get; set => Show(ref field, value); } = "";

    /// <summary>What waits there: a count or an exclamation mark.</summary>
    public string? News { get; set => Show(ref field, value); }

    protected override bool Springs => false;
    protected override float Radius => Theme.Radii.Field;

    /// <summary>
    /// PaintControl uses 64 beside the words: 8 at each edge, 36 for the icon and 12 between. The
    /// other 8 are spare. Below the wanted width the label can break into two lines.
    /// </summary>
    protected override Extent MeasureWidth() => new(96, Theme.Texts.Label.WidthOf(Label) + 72);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Theme.Sizes.Button);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        if (State is State.Hover) canvas.Fill(area, Radius, Theme.Colours.Sand);
        if (State is State.Pressed) canvas.Fill(area, Radius, Theme.Colours.SandDeep);
        var flow = new Flow(area.Inset(8, 0), 12);
        var icon = flow.Left(36).Middle(36, 36);
        canvas.Icon(Icon, icon, opacity: Opacity);
        if (News is not null) canvas.Badge(News, icon.Inset(-2, 2));
        canvas.Write(Label, Theme.Texts.Label, flow.Rest, lines: 2);
    }
}
