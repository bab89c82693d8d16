/*
 * Shows an icon, a label and an optional mark as one switch, whose On state picks the tone and the
 * shadow. The width it asks for and the way PaintControl divides the area rest on the same
 * numbers, so they must change together.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A large tab in the column at the side of a window.</summary>
public class Category : Switch
{
    [Words]
    public string Label { get; set => Change(ref field, value); } = "";

    [IconName]
    public string Icon { get; set => Show(ref field, value); } = "";

    /// <summary>What waits there: a count or an exclamation mark.</summary>
    public string? News { get; set => Show(ref field, value); }

    protected override bool Excludes => true;
    protected override float Radius => Theme.Radii.Card;

    /// <summary>
    /// The 72 is 12 at each edge, 36 for the icon and 12 between icon and words.
    /// </summary>
    protected override Extent MeasureWidth() => new(120, Theme.Texts.Strong.WidthOf(Label) + 72);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Theme.Sizes.Row);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        var tone = (On ? Theme.Tones.Orange : Theme.Tones.Cream with { Rim = Theme.Colours.Line }).In(State);
        canvas.Plate(area, Radius, tone, Theme.Lines.Thin, On ? Theme.Shadows.Button : null);
        var flow = new Flow(area.Inset(12, 0), 12);
        var icon = flow.Left(36).Middle(36, 36);
        canvas.Icon(Icon, icon);
        // Drawn after the icon so that it lies on top; only null leaves it out, not an empty text.
        if (News is not null) canvas.Badge(News, icon.Inset(-2, 2));
        canvas.Write(Label, Theme.Texts.Strong.On(tone), flow.Rest, lines: 2);
    }
}
