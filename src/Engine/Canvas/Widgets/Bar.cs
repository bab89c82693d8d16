using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>How much of something is done.</summary>
public class Bar : Element
{
    /// <summary>From 0 to 1.</summary>
    public float Value { get; set => Show(ref field, Math.Clamp(value, 0, 1)); }

    public Tone Style { get; set => Show(ref field, value); } = Theme.Tones.Green;

    /// <summary>Words on the bar; only on bars of at least 24 units.</summary>
    [Words]
    public string Label { get; set => Show(ref field, value); } = "";

    /// <summary>Where the filled part ends, from the left edge.</summary>
    public float FilledWidth => Bars.FilledWidth(new(0, 0, Width, Height), Value);

    protected override Extent MeasureWidth() => new(40, 160);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Label == "" ? Theme.Sizes.Bar : 32);

    protected override void Paint(SKCanvas canvas, SKRect area) => canvas.Bar(area, Value, Style, area.Height < 24 ? "" : Label);
}
