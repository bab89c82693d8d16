using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Waste.Pieces;

/// <summary>Litter waits below it. The player clicks it, or drags it as a broom over all others.</summary>
public class CollectWastePin : Pin, IDragObjectDataProvider
{
    public bool MayDrag => true;
    public DragCursorType DragCursorType => DragCursorType.CleanGarbage;
    public object DragSource => this;
    public Transform DragObjectPosition => Transform;
    public Sprite? Sprite => IconUtils.GetIcon(Icons.ICON_REMOVE_WASTE);
    public DragDropControle DragControle => new CollectWasteControl();
}
