using Halvorn.Engine.Canvas;

namespace Halvorn.Fennic.Input.Dragging;

/// <summary>A thing in the park onto which <see cref="DragDropManager.ItemBeingDragged"/> can be dropped.</summary>
public interface ISceneDropHandler
{
    /// <summary>It would take it.</summary>
    bool MayDrop(Gesture pointer);

    /// <returns>Whether it was taken.</returns>
    bool OnDrop(Gesture pointer);

    void OnDragOut(Gesture pointer);
    void OnDragOver(Gesture pointer);
}
