using Halvorn.Engine.Canvas;

namespace Marvet.Core.Ui;

/// <summary>Takes items that are dragged onto it.</summary>
public interface IDropTarget
{
    void OnDropped(DragDropItem item, Gesture gesture);
    void OnPointerEnter(DragDropItem item, Gesture gesture);
    void OnPointerExit(DragDropItem item, Gesture gesture);
}
