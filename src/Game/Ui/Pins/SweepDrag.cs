using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Ui.Kit.Dragging;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Lets the player sweep over pins with the left button. With the right one the view turns, as it does beside them.</summary>
public sealed class SweepDrag : DragObject
{
    public override void OnBeginDrag(Gesture gesture)
    {
        if (gesture.Button is PointerButton.Left) base.OnBeginDrag(gesture);
        else ParkInputComponent.Instance.TakeOver(gesture);
    }
}
