using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Shows which part of a view is to be seen, and moves it. It hides while all is to be seen.</summary>
public class ScrollBar : Control, IDragTarget
{
    private float grip;

    /// <summary>What it belongs to.</summary>
    public ScrollView? View
    {
        get;
        set
        {
            field?.Scrolled -= RedrawItself;
            field = value;
            field?.Scrolled += RedrawItself;
        }
    }

    public bool DragsAtOnce => true;
    public override bool MayFocus => false;

    protected override bool Springs => false;

    /// <summary>Where the visible part begins, from 0 to 1.</summary>
    private float Begin => View is { } view ? (1 - view.Share.Y) * (1 - view.Visible.Y) : 0;
    private float Length => View?.Visible.Y ?? 1;

    public override void OnPress(Gesture gesture)
    {
        base.OnPress(gesture);
        var at = Place(gesture);
        grip = at >= Begin && at < Begin + Length ? at - Begin : Length / 2;
        Follow(gesture);
    }

    public void OnBeginDrag(Gesture gesture) { }

    public void OnDrag(Gesture gesture) => Follow(gesture);

    public void OnEndDrag(Gesture gesture) { }

    protected override Extent MeasureWidth() => Extent.Fixed(12);

    protected override Extent MeasureHeight(float width) => new(40, 80);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        if (Length >= 1) return;
        canvas.Fill(area, area.Width / 2, Theme.Colours.SandDeep);
        var visible = SKRect.Create(area.Left, area.Top + area.Height * Begin, area.Width, MathF.Max(area.Height * Length, 24));
        var colour = State switch { State.Hover => Theme.Colours.Rim, State.Pressed => Theme.Colours.Orange, _ => Theme.Colours.RimLight };
        canvas.Fill(visible.Inset(2), area.Width / 2 - 2, colour);
    }

    private float Place(Gesture gesture) => 1 - FromPixels(gesture.Position).Y / Height;

    private void Follow(Gesture gesture)
    {
        if (View is { } view && Length < 1) view.Share = view.Share with { Y = 1 - (Place(gesture) - grip) / (1 - Length) };
    }
}
