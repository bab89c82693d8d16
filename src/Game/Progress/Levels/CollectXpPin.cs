using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>Experience waits below it. The player clicks it, or drags it over all others.</summary>
public class CollectXpPin : Pin, IDragObjectDataProvider
{
    public bool MayDrag => true;
    public DragCursorType DragCursorType => DragCursorType.CollectXp;
    public object DragSource => this;
    public Transform DragObjectPosition => Transform;
    public Sprite? Sprite => IconUtils.GetIcon(Icons.XP);
    public DragDropControle DragControle => new CollectXpControl();
}
