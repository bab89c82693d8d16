using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>How well one need of somebody is met: green, orange below a half, red below a quarter.</summary>
public class Need : Element
{
    [IconName]
    public string Icon { get; set => Show(ref field, value); } = "";

    /// <summary>From 0 to 1.</summary>
    public float Value { get; set => Show(ref field, value); }

    protected override Extent MeasureWidth() => new(64, 104);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Theme.Sizes.IconSmall);

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        var tone = Value < 0.25f ? Theme.Tones.Red : Value < 0.5f ? Theme.Tones.Orange : Theme.Tones.Green;
        var flow = new Flow(area, 6);
        canvas.Icon(Icon, flow.Left(Theme.Sizes.IconSmall).Middle(Theme.Sizes.IconSmall, Theme.Sizes.IconSmall));
        canvas.Bar(flow.Rest.Middle(flow.Rest.Width, 14), Value, tone);
    }
}
