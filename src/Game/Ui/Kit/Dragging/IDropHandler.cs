using Halvorn.Engine.Canvas;

namespace Halvorn.Fennic.Ui.Kit.Dragging;

/// <summary>Takes some of what is dropped onto a place of the canvas.</summary>
public interface IDropHandler
{
    /// <summary>It takes what is being dragged.</summary>
    bool CheckDrop();

    void Drop();
    void PointerEntered(Gesture pointer);
    void PointerExited(Gesture pointer);
    void DragStarted();
    void DragStopped();
}
