using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Decorations.Watering;

/// <summary>Dragging the pin of a thirsty plant makes it a watering can.</summary>
public class WaterPlantControl : DragDropControle
{
    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new WaterPlantInputMode(manager, draggedObject, this);
}
