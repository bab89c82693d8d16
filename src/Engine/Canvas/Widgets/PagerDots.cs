using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>One dot for each page; a click on one leads to its page.</summary>
public class PagerDots : Element, IClickTarget, IChoice
{
    private const float Side = 24;

    /// <summary>The player has chosen another page.</summary>
    public event Action? Changed;

    public int Count { get; set => Change(ref field, value); }
    public int Page { get; set => Show(ref field, value); }

    /// <summary>From the middle of a dot to that of the next.</summary>
    public float Step { get; set => Change(ref field, value); } = Side;

    object IChoice.Value => Page;

    public void OnClick(Gesture gesture)
    {
        var page = (int)MathF.Round((FromPixels(gesture.Position).X - FirstX) / Step);
        if (page < 0 || page >= Count || page == Page || !Usable) return;
        Page = page;
        Changed?.Invoke();
    }

    protected override Extent MeasureWidth() => Extent.Fixed(Count * Step);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Side);

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        for (var i = 0; i < Count; i++)
        {
            var middle = new SKPoint(FirstX + i * Step, area.MidY);
            if (i == Page) canvas.Plate(Areas.Around(middle, 20, 20), 10, Theme.Tones.Orange, Theme.Lines.Thin);
            else canvas.Disc(middle, 6, Theme.Colours.Line);
        }
    }

    private float FirstX => (Width - (Count - 1) * Step) / 2;
}
