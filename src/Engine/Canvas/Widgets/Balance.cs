using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>How much the player has of something.</summary>
public class Balance : Control
{
    [IconName]
    public string Icon { get; set => Show(ref field, value); } = "coin";

    public string Amount { get; set => Change(ref field, value); } = "";

    /// <summary>A plus says that a click leads to more of it.</summary>
    public bool Buyable { get; set => Change(ref field, value); }

    public override bool MayFocus => Buyable && base.MayFocus;

    protected override float Bleed => 24;

    /// <summary>By steps, so that it keeps its place while the number runs.</summary>
    protected override Extent MeasureWidth() =>
        Extent.Fixed(MathF.Ceiling((Theme.Texts.Button.WidthOf(Amount) + (Buyable ? 98 : 60)) / 16) * 16);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Theme.Sizes.Button);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        canvas.Plate(area, area.Height / 2, Theme.Tones.Plate, Theme.Lines.Medium, Theme.Shadows.Panel);
        var flow = new Flow(area.Inset(6, 0), 4);
        canvas.Icon(Icon, flow.Left(36).Middle(36, 36));
        if (Buyable)
        {
            var plus = flow.Right(34).Middle(34, 34);
            canvas.Key(plus, 17, Theme.Tones.Green, State);
            canvas.Icon("plus", plus.Moved(0, -Theme.Lines.Lip / 2).Middle(20, 20), Theme.Tones.Green.In(State));
        }
        canvas.Write(Amount, Theme.Texts.Button, flow.Rest with { Right = flow.Rest.Right - 4 }, Spot.Right);
    }
}
