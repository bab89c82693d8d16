/*
 * Turns arrow keys, presses and drags into a number from Least to Most, painted as a bar with a
 * knob. The number is stored as given and fitted to steps and range at each read of Value, so
 * Least, Most and Step can be set in any order. Player input goes through Slide, which sets Value
 * and so can raise Changed.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Input;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Chooses a number between two others.</summary>
public class Slider : Control, IDragTarget, IKeyTarget, IChoice
{
    private const float Knob = 32;

    private float chosen;

    /// <summary>The value is another one now.</summary>
    public event Action? Changed;

    public float Least { get; set => Show(ref field, value); }
    public float Most { get; set => Show(ref field, value); } = 1;

    /// <summary>It goes by steps of this size; 0: freely.</summary>
    public float Step { get; set; }

    public float Value
    {
        get => Within(chosen);
        set
        {
            // Compares what is read, not what is stored: from 0 by steps of 1, going from 2.1 to
            // 2.3 stays 2 and raises nothing.
            var before = Value;
            Set(value);
            if (Value != before) Changed?.Invoke();
        }
    }

    public bool DragsAtOnce => true;

    object IChoice.Value => Value;

    protected override bool Springs => false;

    /// <summary>Changes the value without telling anyone.</summary>
    public void Set(float value) => Show(ref chosen, value);

    public override void OnPress(Gesture gesture)
    {
        base.OnPress(gesture);
        Follow(gesture);
    }

    public void OnDrag(Gesture gesture) => Follow(gesture);

    public bool OnKey(KeyEvent key)
    {
        var way = key.Key switch { Key.Left => -1, Key.Right => 1, _ => 0 };
        if (way == 0 || !Usable || !Stage.Focus.Leads) return false;
        if (key.Down) Slide(Value + way * (Step > 0 ? Step : (Most - Least) / 20));
        return true;
    }

    protected override Extent MeasureWidth() => new(80, 200);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Theme.Sizes.ButtonSmall);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        var share = Most > Least ? (Value - Least) / (Most - Least) : 0;
        canvas.Bar(area.Middle(area.Width, Theme.Sizes.Bar), share, State == State.Disabled ? Theme.Tones.Grey : Theme.Tones.Green);
        var knob = SKRect.Create(area.Left + (area.Width - Knob) * share, area.MidY - Knob / 2, Knob, Knob);
        canvas.Key(knob, Knob / 2, Theme.Tones.Cream, State);
    }

    private void Follow(Gesture gesture)
    {
        if (!Usable || gesture.Button is not PointerButton.Left) return;
        // The knob's centre runs from 16 to Width - 16, matching PaintControl: at a width of 200,
        // X = 100 gives 84 / 168, the middle. Within catches places beyond the ends.
        Slide(Least + (Most - Least) * (FromPixels(gesture.Position).X - Knob / 2) / (Width - Knob));
    }

    /// <summary>The player moves it. Its marks can be heard.</summary>
    private void Slide(float to)
    {
        var before = Value;
        Value = to;
        if (Step > 0 && Value != before) Stage.Play("slider_tick");
    }

    private float Within(float value)
    {
        // Rounding comes before clamping, so Most can be reached even off the steps: from 0 to 11
        // by 4, 11 becomes 12, then 11.
        if (Step > 0) value = Least + MathF.Round((value - Least) / Step) * Step;
        // Math.Clamp throws when its upper bound is below its lower one, hence the Max.
        return Math.Clamp(value, Least, MathF.Max(Least, Most));
    }
}
