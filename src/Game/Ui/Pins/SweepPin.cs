using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>The base of pins that the player clicks, or drags over all others of their kind.</summary>
/// <param name="icon">What hangs on the pointer.</param>
/// <param name="cursor">The pointer itself.</param>
public abstract class SweepPin<TControl>(string icon, DragCursorType cursor = DragCursorType.Default) : Pin, IDragObjectDataProvider
    where TControl : DragDropControle, new()
{
    public bool MayDrag() => true;
    public DragCursorType DragCursorType => cursor;
    public object DragSource => this;
    public Transform DragObjectPosition => Transform;
    public Sprite? Sprite => IconUtils.GetIcon(icon);
    public DragDropControle DragControle() => new TControl();
}
