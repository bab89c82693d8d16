using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>Dragging a pin of experience collects it.</summary>
public class CollectXpControl : DragDropControle
{
    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new CollectXpInputMode(manager, draggedObject, this);
}
