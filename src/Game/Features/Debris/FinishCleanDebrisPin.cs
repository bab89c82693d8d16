using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>A layer of debris is ready to go. The player clicks it, or drags it over all others.</summary>
public class FinishCleanDebrisPin : Pin, IDragObjectDataProvider
{
    public bool MayDrag => true;
    public DragCursorType DragCursorType => DragCursorType.Default;
    public object DragSource => this;
    public Transform DragObjectPosition => Transform;
    public Sprite? Sprite => IconUtils.GetIcon(Icons.DEBRIS);
    public DragDropControle DragControle => new FinishCleanDebrisControl();
}
