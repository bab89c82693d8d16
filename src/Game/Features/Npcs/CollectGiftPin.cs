using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>A guest has a gift. The player clicks it, or drags it over all others.</summary>
public class CollectGiftPin : Pin, IDragObjectDataProvider
{
    public bool MayDrag => true;
    public DragCursorType DragCursorType => DragCursorType.Default;
    public object DragSource => this;
    public Transform DragObjectPosition => Transform;
    public Sprite? Sprite => IconUtils.GetIcon(Icons.NPC_GIFT);
    public DragDropControle DragControle => new CollectGiftControl();
}
