using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Opens something that lasts only for a while; the time left hangs below it.</summary>
public class EventButton : Control
{
    [IconName]
    public string Icon { get; set => Show(ref field, value); } = "";

    /// <summary>A small one on the corner of the first.</summary>
    [IconName]
    public string SubIcon { get; set => Show(ref field, value); } = "";

    /// <summary>Stands before the time that is left.</summary>
    [IconName]
    public string TimeIcon { get; set => Show(ref field, value); } = "";

    public Tone Style { get; set => Show(ref field, value); } = Theme.Tones.Cream;
    public string Left { get; set => Show(ref field, value); } = "";

    /// <summary>What waits there: a count or an exclamation mark.</summary>
    public string? News { get; set => Show(ref field, value); }

    protected override float Radius => 20;
    protected override float Bleed => 16;

    protected override Extent MeasureWidth() => Extent.Fixed(72);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(88);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        var key = SKRect.Create(area.Left + 4, area.Top, area.Width - 8, area.Height - 16);
        canvas.Key(key, Radius, Style, State);
        canvas.Icon(Icon, Areas.Around(new(key.MidX, key.Top + 30), 44, 44));
        if (SubIcon != "") canvas.Icon(SubIcon, Areas.Around(new(key.Right - 8, key.Bottom - 22), 28, 28));
        if (Left != "")
        {
            var left = SKRect.Create(area.Left, area.Bottom - 24, area.Width, 24);
            canvas.Plate(left, 12, Theme.Tones.Plate, Theme.Lines.Thin);
            if (TimeIcon != "") canvas.Icon(TimeIcon, Areas.Around(new(left.Left, left.MidY), 20, 20));
            canvas.Write(Left, Theme.Texts.Small with { Colour = Theme.Colours.Ink }, left.Inset(6, 0), Spot.Centre);
        }
        if (News is not null) canvas.Badge(News, key);
    }
}
