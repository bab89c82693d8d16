using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>Dragging a pin with an event's currency collects it.</summary>
public class CollectEventDecoControl : DragDropControle
{
    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new CollectEventDecoInputMode(manager, draggedObject, this);
}
