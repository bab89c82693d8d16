using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Input.Park;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>A pin that is not dragged itself: a drag that begins on it moves the view, and is no click.</summary>
public class PinNoDrag : Pin, IDragTarget
{
    public virtual void OnBeginDrag(Gesture gesture) => ParkInputComponent.Instance.TakeOver(gesture);

    public virtual void OnDrag(Gesture gesture) { }

    public virtual void OnEndDrag(Gesture gesture) { }
}
