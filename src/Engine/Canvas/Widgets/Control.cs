using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Something that the player uses by pointer or keys. It shows what is being done to it.</summary>
public abstract class Control : Stack, IPressTarget, IClickTarget, IHoverTarget, IFocusTarget
{
    private const float Sunk = 0.92f;

    private bool hovered, pressed, focused;
    private (State State, bool Focus) painted;
    private Tween? release, shake;

    /// <summary>It was clicked, or chosen by a key.</summary>
    public event Action? Clicked;

    /// <summary>It was clicked although it can't be used now.</summary>
    public event Action? ClickedInVain;

    /// <summary>The pointer went down on it, and it can be used.</summary>
    public event Action? Pressed;

    /// <summary>What its operations get in place of its own object: the row that a button stands in, the page of a tab.</summary>
    public SceneObject? PayLoad { get; set; }

    /// <summary>What a click sounds like.</summary>
    public string Sound { get; set; } = "button";

    /// <summary>What a click sounds like that does nothing.</summary>
    public string DisabledSound { get; set; } = "evil_laugh";

    /// <summary>Shows it in this state, whatever the player does.</summary>
    public State? Pose { get; set => Show(ref field, value); }

    public State State => Pose switch
    {
        { } pose and not State.Focused => pose,
        _ when !Usable => State.Disabled,
        _ when pressed => State.Pressed,
        _ when hovered => State.Hover,
        _ => State.Normal,
    };

    /// <summary>The keys can come to it.</summary>
    public bool Focusable { get; set; } = true;

    public virtual bool MayFocus => Focusable && Usable;

    /// <summary>It shows that the keys speak to it.</summary>
    protected virtual bool ShowsFocus => Pose is State.Focused || (focused && Stage.Focus.ByKey);

    protected bool Focused => focused || Pose is State.Focused;

    /// <summary>It gets smaller while it is pressed and springs back.</summary>
    protected virtual bool Springs => true;

    /// <summary>Icons fade while it can't be used.</summary>
    protected float Opacity => State == State.Disabled ? 0.5f : 1;

    /// <summary>What is heard this time.</summary>
    protected virtual string ClickSound => Sound;

    protected virtual float Radius => MathF.Min(Width, Height) / 2;

    /// <summary>Does what a click does.</summary>
    public void Click()
    {
        Stage.Play(Usable ? ClickSound : DisabledSound);
        if (Usable)
        {
            OnClicked();
            Clicked?.Invoke();
        }
        else ClickedInVain?.Invoke();
        Stage.TellClicked();
    }

    /// <summary>Shakes its head: that doesn't work now.</summary>
    public void Refuse()
    {
        Stage.Play("click_fail");
        if (shake is { Done: false }) return;
        var rest = Transform.LocalPosition;
        shake = World.System<Tweens>().Start(this, 0.1f, share => Transform.LocalPosition = rest with { X = rest.X + 6 * share })
            .Ease(Easing.Shake).Repeat(3);
    }

    public virtual void OnPress(Gesture gesture)
    {
        if (!Usable || gesture.Button is not PointerButton.Left) return;
        pressed = true;
        release?.Cancel();
        if (Springs) Zoom = Sunk;
        StateChanged();
        Pressed?.Invoke();
    }

    public virtual void OnRelease(Gesture gesture)
    {
        if (!pressed) return;
        pressed = false;
        if (Springs) release = Theme.Motions.Release.Start(this, share => Zoom = Sunk + (1 - Sunk) * share);
        StateChanged();
    }

    public virtual void OnClick(Gesture gesture)
    {
        if (gesture.Button is PointerButton.Left) Click();
    }

    public virtual void OnEnter(Gesture gesture)
    {
        hovered = true;
        StateChanged();
    }

    public virtual void OnLeave(Gesture gesture)
    {
        hovered = false;
        StateChanged();
    }

    public virtual void OnFocus()
    {
        focused = true;
        StateChanged();
    }

    public virtual void OnBlur()
    {
        focused = false;
        StateChanged();
    }

    protected virtual void OnClicked() { }

    /// <summary>The pointer, the keys or a switch above it have changed its state.</summary>
    protected virtual void StateChanged() => RedrawItself();

    protected override void OnUsableChanged() => StateChanged();

    /// <summary>A window can give it the focus while opening.</summary>
    protected internal override void OnEnable()
    {
        base.OnEnable();
        if (Stage.Focus.On == Object) OnFocus();
        // Nobody has told it while it was away that the pointer has left it, or that it can't be used any more.
        else if (painted != (State, ShowsFocus)) RedrawItself();
    }

    protected internal override void OnDisable()
    {
        if (pressed) Zoom = 1;
        (pressed, hovered, focused) = (false, false, false);
        base.OnDisable();
    }

    protected sealed override void Paint(SKCanvas canvas, SKRect area)
    {
        painted = (State, ShowsFocus);
        PaintControl(canvas, area);
        if (ShowsFocus) canvas.Outline(area.Inset(-5), Radius + 5, Theme.Colours.Blue, Theme.Lines.Medium);
    }

    protected abstract void PaintControl(SKCanvas canvas, SKRect area);

    /// <summary>The part of a key that carries its words; it sinks with the finger.</summary>
    protected SKRect FaceOf(SKRect area) => area.Moved(0, State == State.Pressed ? 1 : -Theme.Lines.Lip / 2);
}
