using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Input.Park;

namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>Runs while a product's picture hangs on the pointer, until it is far enough aside for the thing itself to appear.</summary>
public class DragWarehouseInputMode(
    DragDropManager manager, object draggedObject, DragDropControle controle, EntityConstructionControl control)
    : DragDropDragMode(manager, draggedObject, controle)
{
    /// <summary>In pixels of the window.</summary>
    public const float DragThresholdX = 120;

    public override void OnDrag(Gesture pointer)
    {
        base.OnDrag(pointer);
        if (MathF.Abs(pointer.Position.X - pointer.PressPosition.X) > DragThresholdX)
            Manager.InputManager.StartInputMode(control.CreateConstructionInputMode(ParkInputComponent.Instance.GetCurrentCell()));
    }
}
