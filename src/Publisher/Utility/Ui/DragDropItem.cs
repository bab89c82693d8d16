using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Scene;

namespace Marvet.Core.Ui;

/// <summary>
/// Lets the element on its object be dragged. A likeness follows the pointer, and what it is dragged over learns of it; the element itself
/// stays where it is. It is for the publisher's own windows: a feature of the game takes the game's <c>DragObject</c>.
/// </summary>
public class DragDropItem : Component, IDragTarget
{
    private Vector2? dragStartPosition;
    private IDropTarget? currentDropTarget;

    /// <summary>Where the likeness hangs: something that covers all places where it may be dropped.</summary>
    public required Element DragDropRoot { get; set; }

    /// <summary>How far the pointer has to move before there is a likeness.</summary>
    public float DragDropThreshold { get; set; } = 1;

    /// <summary>Seconds of rest after which it counts as dropped for a moment.</summary>
    public float AutoDropThreshold { get; set; } = 0.25f;

    /// <summary>Moving sideways counts towards the threshold.</summary>
    public bool AllowHorizontalDrag { get; set; } = true;

    /// <summary>Moving up and down counts towards the threshold.</summary>
    public bool AllowVerticalDrag { get; set; } = true;

    protected DragDropHandle? DragPointer { get; set; }

    /// <summary>What the likeness is taken of.</summary>
    protected virtual Element Pictured => Object.Find<Element>()!;

    public virtual void OnBeginDrag(Gesture gesture) => dragStartPosition = PlaceOf(gesture);

    public virtual void OnDrag(Gesture gesture)
    {
        if (dragStartPosition is not { } start) return;
        if (DragPointer is not null) OnPointerDrag(gesture);
        else if (Counted(start - PlaceOf(gesture)).Length() >= DragDropThreshold) DragPointer = InstantiateHandle(PlaceOf(gesture));
    }

    public virtual void OnEndDrag(Gesture gesture)
    {
        dragStartPosition = null;
        if (DragPointer is null) return;
        MoveOver(null, gesture);
        DestroyHandle();
        if (!gesture.Cancelled) OnDrop(gesture);
    }

    /// <summary>The pointer in the units of <see cref="DragDropRoot"/>, from its middle.</summary>
    protected Vector2 PlaceOf(Gesture gesture) => DragDropHandle.PlaceIn(DragDropRoot, gesture);

    /// <summary>What of a way counts towards the threshold.</summary>
    protected Vector2 Counted(Vector2 way) => new(AllowHorizontalDrag ? way.X : 0, AllowVerticalDrag ? way.Y : 0);

    protected virtual void OnPointerDrag(Gesture gesture)
    {
        DragPointer?.OnDrag(gesture);
        MoveOver(gesture.Over?.FindAbove<IDropTarget>(), gesture);
    }

    protected virtual DragDropHandle InstantiateHandle(Vector2 position)
    {
        var pictured = Pictured;
        var handle = DragDropRoot.Object.Create("DragDropHandle").Add(new DragDropHandle
        {
            Sprite = new Sprite(Object.Name, pictured.Portray()),
            Size = new(pictured.Width, pictured.Height),
            AutoDropThreshold = AutoDropThreshold,
        });
        handle.EventAutoDrop += OnAutoDrop;
        handle.MoveTo(position);
        return handle;
    }

    protected void DestroyHandle()
    {
        if (DragPointer.Exists()) DragPointer.Object.Destroy();
        DragPointer = null;
    }

    protected virtual void OnDrop(Gesture gesture) => gesture.Over?.FindAbove<IDropTarget>()?.OnDropped(this, gesture);

    /// <summary>The pointer rests with the likeness.</summary>
    protected virtual void OnAutoDrop(Vector2 position) { }

    protected override void OnDisable() => DestroyHandle();

    private void MoveOver(IDropTarget? target, Gesture gesture)
    {
        if (target == currentDropTarget) return;
        currentDropTarget?.OnPointerExit(this, gesture);
        currentDropTarget = target;
        target?.OnPointerEnter(this, gesture);
    }
}
