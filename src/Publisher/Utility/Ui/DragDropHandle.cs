using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;

namespace Marvet.Core.Ui;

/// <summary>The likeness of an item that hangs on the pointer. It says when the pointer rests.</summary>
public class DragDropHandle : Image
{
    private double lastTimeMoved;
    private Vector2? lastDragPosition;

    public DragDropHandle() => (BlocksPointer, Moves, Free) = (false, true, true);

    /// <summary>Once for each rest, with the place in the element that it hangs in.</summary>
    public event Action<Vector2>? EventAutoDrop;

    /// <summary>Seconds of rest.</summary>
    public float AutoDropThreshold { get; set; } = 0.25f;

    /// <summary>It follows the pointer.</summary>
    public virtual void OnDrag(Gesture gesture) => MoveTo(PlaceIn(Object.Parent!.Find<Element>()!, gesture));

    /// <summary>Its middle goes to a place, counted from the middle of the element that it hangs in.</summary>
    public void MoveTo(Vector2 place)
    {
        Position = place;
        lastDragPosition = place;
        lastTimeMoved = World.Clock.Time;
    }

    internal static Vector2 PlaceIn(Element root, Gesture gesture) =>
        root.FromPixels(gesture.Position) - new Vector2(root.Width, root.Height) / 2;

    protected override void OnLateUpdate(float seconds)
    {
        if (lastDragPosition is not { } place || World.Clock.Time - lastTimeMoved <= AutoDropThreshold) return;
        lastDragPosition = null;
        EventAutoDrop?.Invoke(place);
    }
}
