namespace Halvorn.Engine.Canvas;

/// <summary>
/// Can be dragged. Each drag that begins ends, even if the system takes the pointer away. A widget that itself follows the pointer takes
/// this way; a feature that lets the player carry a thing somewhere takes the game's <c>DragObject</c>.
/// </summary>
public interface IDragTarget : IPointerTarget
{
    /// <summary>It follows the pointer from the first move on; otherwise a drag begins once it is no longer a shaky click.</summary>
    bool DragsAtOnce => false;

    void OnBeginDrag(Gesture gesture) { }
    void OnDrag(Gesture gesture);
    void OnEndDrag(Gesture gesture) { }
}
