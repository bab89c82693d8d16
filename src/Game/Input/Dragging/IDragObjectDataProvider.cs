using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Input.Dragging;

/// <summary>Stands on an object that can be dragged, and tells what that means.</summary>
public interface IDragObjectDataProvider
{
    /// <summary>What hangs on the pointer.</summary>
    Sprite? Sprite { get; }

    /// <summary>What is dragged; without it there is no drag.</summary>
    object? DragSource { get; }

    /// <summary>The place that belongs to it.</summary>
    Transform? DragObjectPosition { get; }

    /// <summary>Begins a drag, and says what that does; without it, it brings the source to whatever takes it.</summary>
    DragDropControle? DragControle();

    DragCursorType DragCursorType { get; }

    /// <summary>Asked when the player is about to drag it. If he may not, he is told why, or asked first.</summary>
    bool MayDrag();
}
