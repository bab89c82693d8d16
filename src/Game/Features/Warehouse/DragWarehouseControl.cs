using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>Dragging a product out of its window places it.</summary>
public class DragWarehouseControl(EntityConstructionControl constructionControl) : DragDropControle
{
    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new DragWarehouseInputMode(manager, draggedObject, this, constructionControl);
}
