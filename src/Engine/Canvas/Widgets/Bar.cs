using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>How much of something is done.</summary>
public class Bar : Element
{
    /// <summary>From 0 to 1.</summary>
    public float Value { get; set => Show(ref field, Math.Clamp(value, 0, 1)); }

    public virtual Tone Style { get; set => Show(ref field, value); } = Theme.Tones.Green;

    /// <summary>It fills from the left; otherwise from below.</summary>
    public bool Horizontal { get; set => Change(ref field, value); } = true;

    /// <summary>Otherwise there is only the filled part, which lies over another bar.</summary>
    public bool Framed { get; set => Show(ref field, value); } = true;

    /// <summary>Words on the bar; only on bars of at least 24 units.</summary>
    [Words]
    public string Label { get; set => Show(ref field, value); } = "";

    private static Extent Long => new(40, 160);
    private Extent Thick => Extent.Fixed(Label == "" ? Theme.Sizes.Bar : 32);

    protected override Extent MeasureWidth() => Horizontal ? Long : Thick;

    protected override Extent MeasureHeight(float width) => Horizontal ? Thick : Long;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Save();
        if (!Horizontal)
        {
            canvas.Translate(area.Left, area.Bottom);
            canvas.RotateDegrees(-90);
            area = SKRect.Create(area.Height, area.Width);
        }
        canvas.Bar(area, Value, Style, area.Height < 24 ? "" : Label, Framed);
        canvas.Restore();
    }
}
