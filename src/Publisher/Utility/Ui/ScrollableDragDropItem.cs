using System.Numerics;
using Halvorn.Engine.Canvas;

namespace Marvet.Core.Ui;

/// <summary>
/// An item of a list that is scrolled by swiping. A press scrolls the list first; it turns into a drag when the pointer leaves the item far
/// enough, or when the player holds the item still.
/// </summary>
public class ScrollableDragDropItem : DragDropItem, IPressTarget, IDragTarget
{
    /// <summary>So far from the press, letting go means dropping it somewhere.</summary>
    private const float DropRange = 20;

    private Gesture? gesture;
    private Vector2 pressPoint, pressPlace, lastPosition, seenPosition;
    private float dragDelay, autoDrag, autoDragDelta;

    public event Action<ScrollableDragDropItem>? EventClicked;
    public event Action<ScrollableDragDropItem, Gesture>? EventDropped;

    /// <summary>The list; the nearest one above unless it is set.</summary>
    public IScrollable? Scrollable { get => field ??= Object.FindAbove<IScrollable>(); set; }

    /// <summary>What the likeness is taken of, if not of the whole item.</summary>
    public Element? DragItem { get; set; }

    /// <summary>Seconds after the press in which moving only scrolls.</summary>
    public float DragMinDelay { get; set; }

    /// <summary>Seconds of holding still that begin a drag; 0 for never.</summary>
    public float AutoDragTimer { get; set; }

    /// <summary>How far the pointer may have wandered, in pixels, and still counts as holding still.</summary>
    public float AutoDragThreshold { get; set; } = 5;

    /// <summary>How far from the press letting go is still a click.</summary>
    public float ClickLeashRange { get; set; } = 5;

    public bool EnableDragging
    {
        get;
        set
        {
            field = value;
            if (!value) Forget();
        }
    } = true;

    /// <summary>It tells clicks from drags itself.</summary>
    public bool DragsAtOnce => EnableDragging;

    protected override Element Pictured => DragItem ?? base.Pictured;

    private bool HeldStill => AutoDragTimer > 0 && autoDrag <= 0 && autoDragDelta <= AutoDragThreshold;

    public virtual void OnPress(Gesture gesture)
    {
        this.gesture = gesture;
        (pressPoint, pressPlace) = (PointOn(gesture.Position), PlaceOf(gesture));
        lastPosition = seenPosition = gesture.Position;
        (dragDelay, autoDrag, autoDragDelta) = (DragMinDelay, AutoDragTimer, 0);
        Scrollable?.OnPress(gesture);
    }

    public override void OnBeginDrag(Gesture gesture) { }

    public override void OnDrag(Gesture gesture)
    {
        Wander(gesture);
        if (DragPointer is null) Scrollable?.OnDrag(gesture);
        else OnPointerDrag(gesture);
    }

    public override void OnEndDrag(Gesture gesture) { }

    public virtual void OnRelease(Gesture gesture)
    {
        Scrollable?.OnRelease(gesture);
        Wander(gesture);
        var way = Vector2.Distance(pressPlace, PlaceOf(gesture));
        if (DragPointer is null && !gesture.Cancelled && way < ClickLeashRange && !HeldStill) OnClick(gesture);
        if (way > DropRange) base.OnEndDrag(gesture);
        Forget();
    }

    /// <summary>The likeness comes up, and the list lets go of the pointer.</summary>
    public virtual void StartDrag(Gesture gesture)
    {
        DestroyHandle();
        DragPointer = InstantiateHandle(PlaceOf(gesture));
        Scrollable?.OnRelease(gesture);
    }

    public virtual void OnClick(Gesture gesture) => EventClicked?.Invoke(this);

    protected override void OnDrop(Gesture gesture)
    {
        EventDropped?.Invoke(this, gesture);
        base.OnDrop(gesture);
    }

    protected override void OnUpdate(float seconds)
    {
        if (!EnableDragging || gesture is null) return;
        dragDelay -= seconds;
        autoDrag -= seconds;
        // The list takes the item along, up to where the pointer was in the last frame. Only what leads away from the item counts.
        var far = Counted(pressPoint - PointOn(seenPosition)).Length() >= DragDropThreshold;
        if (DragPointer is null && (HeldStill || (far && dragDelay <= 0))) StartDrag(gesture);
        seenPosition = gesture.Position;
    }

    protected override void OnDisable()
    {
        if (gesture is { } held) base.OnEndDrag(held);
        Forget();
    }

    private void Forget()
    {
        DestroyHandle();
        gesture = null;
    }

    private Vector2 PointOn(Vector2 pixels) => Object.Find<Element>()!.FromPixels(pixels);

    private void Wander(Gesture gesture)
    {
        autoDragDelta += Vector2.Distance(lastPosition, gesture.Position);
        lastPosition = gesture.Position;
    }
}
