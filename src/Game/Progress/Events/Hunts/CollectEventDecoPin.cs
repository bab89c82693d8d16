using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>The currency of an event waits below it. The player clicks it, or drags it over all others.</summary>
public class CollectEventDecoPin : Pin, IDragObjectDataProvider
{
    public bool MayDrag() => true;
    public DragCursorType DragCursorType => DragCursorType.CleanGarbage;
    public object DragSource => this;
    public Transform DragObjectPosition => Transform;
    public Sprite? Sprite => IconUtils.GetIcon(Config?.IconName);
    public DragDropControle DragControle() => new CollectEventDecoControl();
}
