using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>Dragging the pin of a gift takes it.</summary>
public class CollectGiftControl : DragDropControle
{
    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new CollectGiftInputMode(manager, draggedObject, this);
}
