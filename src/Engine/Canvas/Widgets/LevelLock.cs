/*
 * Draws a small plate with an icon and a text that may hold markup. An empty Label gives it no
 * width and leaves it unpainted.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Says from when on something can be had. Without words it isn't there.</summary>
public class LevelLock : Element
{
    [Words]
    public string Label { get; set => Change(ref field, value); } = "";

    [IconName]
    public string? Icon { get; set => Change(ref field, value); } = "lock";

    public Tone Style { get; set => Show(ref field, value); } =
        Theme.Tones.Grey with { Text = Theme.Tones.Grey.Text.Mix(Theme.Colours.Ink, 0.5f) };

    /// <summary>
    /// Paint insets the caption by 12 on both sides, which takes 24 of the 28 or 56; the other 32
    /// make room for an icon. The text is measured as rich because it is painted so.
    /// </summary>
    protected override Extent MeasureWidth() =>
        Label == "" ? Extent.None : new(80, Theme.Texts.Label.WidthOf(Label, rich: true) + (Icon is null ? 28 : 56));

    protected override Extent MeasureHeight(float width) => Extent.Fixed(32);

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        if (Label == "") return;
        canvas.Plate(area, area.Height / 2, Style, Theme.Lines.Thin);
        canvas.Caption(Icon, Label, Theme.Texts.Label.On(Style), area.Inset(12, 0), rich: true);
    }
}
