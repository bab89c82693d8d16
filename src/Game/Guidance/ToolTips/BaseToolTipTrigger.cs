using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Guidance.ToolTips;

/// <summary>
/// Shows a tooltip while the mouse rests on its element or a finger holds it. The tooltip goes when the pointer leaves or lets go, and when
/// the element is covered or goes out of sight. Of triggers within one another, the innermost speaks.
/// </summary>
public abstract class BaseToolTipTrigger : Component, IHoverTarget, IPressWatcher
{
    private Gesture? pointer;
    private Vector2 currentPosition;
    private float? pending;
    private int triggeredAtPress;

    /// <summary>The tooltip goes at once when the pointer leaves; otherwise with the next frame.</summary>
    public bool HideOnMouseExit { get; set; } = true;

    /// <summary>Seconds for which the pointer has to rest.</summary>
    public float Delay { get; set => field = Math.Clamp(value, 0, 10); } = 0.25f;

    /// <summary>From the middle of the element's upper edge to where the tooltip points, in canvas units.</summary>
    public float OffsetX { get; set; }

    /// <inheritdoc cref="OffsetX"/>
    public float OffsetY { get; set; }

    public bool Displayed { get; private set; }

    /// <summary>How often it has shown its tooltip.</summary>
    public int Triggered { get; private set; }

    /// <summary>The tooltip goes along with what the player drags.</summary>
    internal bool Dragging { get; private set; }

    /// <summary>What the tooltip is about.</summary>
    internal Element Control { get; private set; } = null!;

    /// <summary>The direction in which the tooltip covers nothing that is needed; none if it may stand in its usual place.</summary>
    protected internal virtual Vector2 Outwards => default;

    /// <summary>There is something to say.</summary>
    protected virtual bool MayTrigger => true;

    private static bool ItemIsDragged => DragDropManager.ItemBeingDragged is not null;

    public virtual void OnPointerEnter(Gesture gesture)
    {
        (pointer, currentPosition) = (gesture, gesture.Position);
        // What has come up under a resting mouse is to be read itself first.
        if (gesture.Held || gesture.Step != default) DelayedShow();
    }

    public virtual void OnPointerExit(Gesture gesture)
    {
        if (Dragging) return;
        (pointer, pending) = (null, null);
        if (HideOnMouseExit && Displayed) Hide();
    }

    public virtual void OnPointerDown(Gesture gesture)
    {
        triggeredAtPress = Triggered;
        if (!Displayed) OnPointerEnter(gesture);
    }

    public virtual void OnPointerUp(Gesture gesture)
    {
        // Whose finger has held a button to read about it doesn't want to click it. A mouse needs no button for that.
        if (gesture.Pointer != 0 && Triggered > triggeredAtPress && gesture.Clicked == Object) gesture.Clicked = null;
        if (Displayed) Hide();
        else pending = null;
    }

    /// <summary>Its tooltip has been taken away, or was refused.</summary>
    public void NotifyHidden() => (pointer, Displayed) = (null, false);

    void IHoverTarget.OnEnter(Gesture gesture) => OnPointerEnter(gesture);

    void IHoverTarget.OnLeave(Gesture gesture) => OnPointerExit(gesture);

    /// <summary>Hands a configuration to <see cref="ToolTipManager.ShowToolTip"/>, with this pixel of the window.</summary>
    protected abstract void CreateToolTip(Vector2 position);

    protected override void OnCreate() => Control = Object.FindAbove<Element>()!;

    protected override void OnDisable() => Hide();

    protected override void OnUpdate(float seconds)
    {
        if (pointer is not { } held)
        {
            if (Displayed) Hide();
            pending = null;
            return;
        }
        if (Displayed && !Dragging && ItemIsDragged)
        {
            (Dragging, currentPosition) = (true, held.Position);
            ToolTipManager.Instance?.RepositionToolTip(held.Position);
        }

        if (Dragging && !ItemIsDragged) Hide();
        else if (held.Position != currentPosition) Follow(held);
        else if ((pending -= seconds) <= 0) Show(held);
    }

    private void Follow(Gesture moved)
    {
        var step = moved.Position - currentPosition;
        currentPosition = moved.Position;
        if (Dragging) ToolTipManager.Instance?.UpateToolTipPosition(step);
        else if (!Displayed) DelayedShow();
        else if (!IsInnermost(moved))
        {
            Hide();
            // It speaks again when the pointer comes back from the one within it.
            pointer = moved;
        }
    }

    private void DelayedShow() => pending = MayTrigger ? Delay : null;

    private void Show(Gesture resting)
    {
        pending = null;
        if (resting.Dragging || !MayTrigger || !IsInnermost(resting)) return;
        Displayed = true;
        Triggered++;
        CreateToolTip(Control.ToPixels(new(Control.Width / 2 + OffsetX, Control.Height + OffsetY)));
    }

    private void Hide()
    {
        (pointer, pending, Displayed, Dragging) = (null, null, false, false);
        ToolTipManager.Instance?.HideToolTip(this);
    }

    private bool IsInnermost(Gesture gesture)
    {
        for (var at = gesture.Over; at is not null && at != Object; at = at.Parent)
            if (at.Find<BaseToolTipTrigger>() is { Running: true, MayTrigger: true }) return false;
        return true;
    }
}
