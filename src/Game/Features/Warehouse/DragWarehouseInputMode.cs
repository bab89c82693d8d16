using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Ui.Kit.FadingTexts;

namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>Runs while a product's picture hangs on the pointer, until it is far enough aside for the thing itself to appear.</summary>
public class DragWarehouseInputMode(
    DragDropManager manager, object draggedObject, DragDropControle controle, EntityConstructionControl control)
    : DragDropDragMode(manager, draggedObject, controle)
{
    /// <summary>In pixels of the window.</summary>
    public const float DragThresholdX = 120;

    private const float ReadingTime = 1.5f, FadingTime = 0.5f;

    public override void OnDrag(Gesture pointer)
    {
        base.OnDrag(pointer);
        if (MathF.Abs(pointer.Position.X - pointer.PressPosition.X) > DragThresholdX)
            Manager.InputManager.StartInputMode(control.CreateConstructionInputMode(ParkInputComponent.Instance.GetCurrentCell()));
    }

    /// <summary>It goes back to its shelf, and the player is told why.</summary>
    public override void OnEndDrag(Gesture pointer)
    {
        base.OnEndDrag(pointer);
        if (!pointer.Cancelled) Explain(Bus, this, "drag_product_further");
    }

    /// <summary>Says in a few words what to do with a product that stays on its shelf.</summary>
    internal static void Explain(IMessageBus bus, object sender, string key) =>
        bus.Publish(new ShowFadingTextMessage(sender, Loca.Get(key), ReadingTime, FadingTime, FadingTextSortLayer.Overlay));
}
