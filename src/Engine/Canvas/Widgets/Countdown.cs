using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>How long something lasts.</summary>
public class Countdown : Element
{
    public string Left { get; set => Change(ref field, value); } = "";

    /// <summary>The last minutes of something are red.</summary>
    public bool Urgent { get; set => Show(ref field, value); }

    /// <summary>Grown by steps, so that nothing around it moves with each second.</summary>
    protected override Extent MeasureWidth() => Extent.Fixed(MathF.Ceiling((Theme.Texts.Label.WidthOf(Left) + 48) / 16) * 16);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(32);

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        var tone = Urgent ? Theme.Tones.Red : Theme.Tones.Cream;
        canvas.Plate(area, area.Height / 2, tone, Theme.Lines.Thin);
        canvas.Caption("clock", Left, Theme.Texts.Label.On(tone), area.Inset(Theme.Space.Small, 0));
    }
}
