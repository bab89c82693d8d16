using Halvorn.Engine.Canvas;

namespace Marvet.Core.Ui;

/// <summary>Tells others what is done to it.</summary>
public interface IDropEventTarget : IDropTarget
{
    event Action<DragDropItem, Gesture>? EventPointerEnter;
    event Action<DragDropItem, Gesture>? EventPointerExit;
    event Action<DragDropItem, Gesture>? EventDroppedItem;
}
