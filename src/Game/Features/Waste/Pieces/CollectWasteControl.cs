using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Waste.Pieces;

/// <summary>Dragging the pin of some litter sweeps it up.</summary>
public class CollectWasteControl : DragDropControle
{
    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new WasteCollectInputMode(manager, draggedObject, this);
}
