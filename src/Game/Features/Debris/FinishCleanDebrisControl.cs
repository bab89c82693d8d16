using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>Dragging the pin of debris that is ready finishes it.</summary>
public class FinishCleanDebrisControl : DragDropControle
{
    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new FinishCleanDebrisInputMode(manager, draggedObject, this);
}
