using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Input.Park;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>A pin that is not dragged itself: a drag that begins on it moves the view, and is no click.</summary>
public class PinNoDrag : Pin, IDragTarget
{
    public virtual void OnBeginDrag(Gesture gesture)
    {
        // The park gets all the rest, since the pin may leave the window on the way.
        gesture.HandOver(ParkInputComponent.Instance.Object);
        ParkInputComponent.Instance.OnBeginDrag(gesture);
    }

    public virtual void OnDrag(Gesture gesture) { }

    public virtual void OnEndDrag(Gesture gesture) { }
}
