/*
 * Turns presses and drags on a track into a value from 0 to 1, kept in the bound view or, without
 * one, in the bar itself. A press settles where the handle is gripped, and each drag reckons the
 * value from that grip, so the press must come first. While pressed, a usable bar holds its view,
 * which then doesn't glide. The view's Scrolled event has the bar redrawn.
 */
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Shows which part of something long is to be seen, and moves it. It hides while all is to be seen.</summary>
public class ScrollBar : Control, IDragTarget, IChoice
{
    /// <summary>
    /// Begin and length count only without a view. Grip is the distance from the handle's start to
    /// the pointer, as a share of the track.
    /// </summary>
    private float begin, length = 1, grip;

    /// <summary>The player has moved it.</summary>
    public event Action? Changed;

    /// <summary>What it moves, unless somebody else follows its value.</summary>
    public ScrollView? View
    {
        get;
        set
        {
            // The old view must be let go first, or it would go on redrawing this bar.
            field?.Scrolled -= RedrawItself;
            field = value;
            field?.Scrolled += RedrawItself;
            RedrawItself();
        }
    }

    public bool Horizontal { get; set => Change(ref field, value); }

    /// <summary>From 0, at the beginning, to 1.</summary>
    public float Value
    {
        // The view counts its vertical share from the bottom, the bar from the top, hence the
        // reversal here and in the setter.
        get => View is { } view ? Horizontal ? view.Share.X : 1 - view.Share.Y : begin;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (View is { } view) view.Share = Horizontal ? view.Share with { X = value } : view.Share with { Y = 1 - value };
            else Show(ref begin, value);
        }
    }

    /// <summary>How much is to be seen at once, from 0 to 1.</summary>
    public float Visible
    {
        get => View is { } view ? Horizontal ? view.Visible.X : view.Visible.Y : length;
        set => Show(ref length, value);
    }

    public bool DragsAtOnce => true;
    public override bool MayFocus => false;

    object IChoice.Value => Value;

    protected override bool Springs => false;

    public override void OnPress(Gesture gesture)
    {
        base.OnPress(gesture);
        View?.Held = Usable;
        // The handle covers Visible of the track and starts at Value * (1 - Visible). With 0.25
        // visible and a value of 0.4 it starts at 0.3: a press at 0.35 grips it at 0.05 and moves
        // nothing, while one at 0.8, beside it, brings its middle there and the value to 0.9.
        var (at, start) = (PlaceOf(gesture), Value * (1 - Visible));
        grip = at >= start && at < start + Visible ? at - start : Visible / 2;
        Follow(gesture);
    }

    public override void OnRelease(Gesture gesture)
    {
        base.OnRelease(gesture);
        View?.Held = false;
    }

    public void OnDrag(Gesture gesture) => Follow(gesture);

    /// <summary>
    /// Nothing is left to do: the press has already moved it.
    /// </summary>
    public override void OnClick(Gesture gesture) { }

    protected internal override void OnDisable()
    {
        // A bar disabled while pressed may get no release, and its view would stay held.
        View?.Held = false;
        base.OnDisable();
    }

    protected override Extent MeasureWidth() => Horizontal ? new(40, 80) : Extent.Fixed(12);

    protected override Extent MeasureHeight(float width) => Horizontal ? Extent.Fixed(12) : new(40, 80);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        if (Visible >= 1) return;
        canvas.Fill(area, Radius, Theme.Colours.SandDeep);
        var all = Horizontal ? area.Width : area.Height;
        var handle = MathF.Max(all * Visible, 24);
        var start = (all - handle) * Value;
        var part = Horizontal ? SKRect.Create(start, 0, handle, area.Height) : SKRect.Create(0, start, area.Width, handle);
        var colour = State switch { State.Hover => Theme.Colours.Rim, State.Pressed => Theme.Colours.Orange, _ => Theme.Colours.RimLight };
        canvas.Fill(part.Inset(2), Radius - 2, colour);
    }

    private float PlaceOf(Gesture gesture)
    {
        // Heights count upwards here, so they are turned round to make 0 the top.
        var point = FromPixels(gesture.Position);
        return Horizontal ? point.X / Width : 1 - point.Y / Height;
    }

    private void Follow(Gesture gesture)
    {
        // With all to be seen, the division below would be by zero.
        if (Visible >= 1 || !Usable) return;
        var before = Value;
        Value = (PlaceOf(gesture) - grip) / (1 - Visible);
        // Beyond an end the value is clamped and stays the same, so no event is raised. Setting
        // Value from code raises none either.
        if (Value != before) Changed?.Invoke();
    }
}
