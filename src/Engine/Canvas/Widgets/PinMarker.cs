using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Floats above a thing in the park and says what it wants or gives. Its tip touches its position.</summary>
public class PinMarker : Control
{
    private const float Head = 56, HopTime = 0.3f, HopHeight = 6;

    private float wait;

    public PinMarker()
    {
        (Free, Moves) = (true, true);
        (AnchorMin, AnchorMax, Pivot) = (default, default, new(0.5f, 0));
    }

    [IconName]
    public string Icon { get; set => Show(ref field, value); } = "";

    /// <summary>Red: needs help now. Orange: work. Blue: play. Green: something to collect.</summary>
    public Tone Style { get; set => Show(ref field, value); } = Theme.Tones.Green;

    /// <summary>A ring around the icon, from 0 to 1, for things that take time.</summary>
    public float? Progress { get; set => Show(ref field, value); }

    /// <summary>The time that is left.</summary>
    public string? Left { get; set => Show(ref field, value); }

    /// <summary>Seconds between its hops; 0: it stands still.</summary>
    public float HopsEvery { get; set; } = 3;

    protected override float Bleed => 36;

    /// <summary>Falls into its place.</summary>
    public void Drop()
    {
        wait = 0;
        Theme.Motions.Drop.Start(this, share => Transform.LocalPosition = new(0, 60 * (1 - share), 0));
    }

    /// <summary>Hundreds of them hop all day, so they do it without tweens, which would be garbage.</summary>
    protected internal override void OnUpdate(float seconds)
    {
        if (HopsEvery <= 0 || (wait += seconds) < HopsEvery) return;
        var share = MathF.Min((wait - HopsEvery) / HopTime, 1);
        Transform.LocalPosition = new(0, 4 * HopHeight * share * (1 - share), 0);
        if (share == 1) wait = HopTime;
    }

    protected override bool Describe(Description looks)
    {
        looks.With(Icon).With(Style).With(State);
        return Progress is null && Left is null && !ShowsFocus;
    }

    protected override Extent MeasureWidth() => Extent.Fixed(Head);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Head + 8);

    protected override bool Contains(SKPoint point) => SKPoint.Distance(point, new(Width / 2, Width / 2)) <= Width / 2;

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        var tone = Style.In(State);
        var head = area with { Bottom = area.Top + area.Width };
        var tip = new SKRect(area.MidX - 12, head.Bottom - 12, area.MidX + 12, area.Bottom);
        canvas.Cast(head, head.Width / 2, Theme.Shadows.Panel);
        canvas.Shape("M0 0 H100 L58 92 Q50 100 42 92 Z", tip, tone.Rim);
        canvas.Disc(head.Centre, head.Width / 2, tone.Rim);
        canvas.Shape("M0 0 H100 L54 92 Q50 96 46 92 Z", tip.Inset(4, 0).Moved(0, -4), tone.Bottom);
        canvas.Fill(head.Inset(3), head.Width / 2 - 3, tone.Top, tone.Bottom);
        canvas.Disc(head.Centre, head.Width / 2 - 8, Theme.Colours.Cream);
        if (Progress is { } progress)
        {
            canvas.Arc(head.Centre, head.Width / 2 - 7, 5, 0, 359.9f, Theme.Colours.SandDeep);
            canvas.Arc(head.Centre, head.Width / 2 - 7, 5, -90, 360 * progress, Theme.Colours.Green);
        }
        canvas.Icon(Icon, head.Middle(32, 32), Theme.Tones.Cream);

        if (Left is null) return;
        var left = Areas.Around(new(area.MidX, area.Top - 10), 80, 24);
        canvas.Plate(left, 12, Theme.Tones.Plate, Theme.Lines.Thin, Theme.Shadows.Button);
        canvas.Write(Left, Theme.Texts.Small with { Colour = Theme.Colours.Ink }, left.Inset(6, 0), Spot.Centre);
    }
}
