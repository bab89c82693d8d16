using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Stores.Tills;

/// <summary>Dragging a pin of coins collects them.</summary>
public class CollectMoneyControl : DragDropControle
{
    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new CollectMoneyInputMode(manager, draggedObject, this);
}
