using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Says from when on something can be had.</summary>
public class LevelLock : Element
{
    [Words]
    public string Label { get; set => Change(ref field, value); } = "";

    protected override Extent MeasureWidth() => new(80, Theme.Texts.Label.WidthOf(Label) + 56);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(32);

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Plate(area, area.Height / 2, Theme.Tones.Grey, Theme.Lines.Thin);
        var ink = Theme.Tones.Grey.Text.Mix(Theme.Colours.Ink, 0.5f);
        canvas.Caption("lock", Label, Theme.Texts.Label with { Colour = ink }, area.Inset(12, 0));
    }
}
