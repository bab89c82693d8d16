using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Grounds.Removal;

/// <summary>Turns a drag into a sweep over tiles.</summary>
/// <param name="toRemove">What is chosen so far.</param>
/// <param name="held">Where it begins.</param>
public class RemoveGroundsDragDropControl(TileSelection toRemove, GroundDataProvider held) : DragDropControle
{
    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new RemoveGroundDragInputMode(manager, draggedObject, this, toRemove, held);
}
