using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A round button that carries only a sign.</summary>
public class IconButton : Control
{
    [IconName]
    public string Icon { get; set => Show(ref field, value); } = "";
    public Tone Style { get; set => Show(ref field, value); } = Theme.Tones.Cream;

    protected override Extent MeasureWidth() => Extent.Fixed(Theme.Sizes.Button);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(width);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        canvas.Key(area, area.Height / 2, Style, State);
        var size = MathF.Round(area.Height * 0.58f);
        canvas.Icon(Icon, FaceOf(area).Middle(size, size), Style.In(State), State == State.Disabled ? 0.5f : 1);
    }
}
