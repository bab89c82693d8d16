using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Buys for a price. With too little money it stays usable, turns cream, and leads to where money is.</summary>
public class PriceButton : Control
{
    /// <summary>The icon of what it costs.</summary>
    [IconName]
    public string Icon { get; set => Change(ref field, value); } = "coin";

    public string Amount { get; set => Change(ref field, value); } = "";

    public bool Affordable { get; set => Show(ref field, value); } = true;

    /// <summary>It costs less than usual.</summary>
    public bool Discounted { get; set => Show(ref field, value); }

    protected override Extent MeasureWidth() => new(80, MathF.Max(112, MathF.Ceiling((Theme.Texts.Button.WidthOf(Amount) + 80) / 8) * 8));

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Theme.Sizes.Button);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        var tone = !Affordable ? Theme.Tones.Cream with { Text = Theme.Colours.RedDark }
            : Discounted ? Theme.Tones.Purple : Theme.Tones.Green;
        canvas.Key(area, area.Height / 2, tone, State);
        var letters = area.Height < Theme.Sizes.Button ? Theme.Texts.Strong : Theme.Texts.Button;
        canvas.Caption(Icon, Amount, letters.On(tone.In(State)), FaceOf(area).Inset(Theme.Space.Medium, 0), opacity: Opacity);
    }
}
