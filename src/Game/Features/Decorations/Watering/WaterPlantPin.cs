using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Decorations.Watering;

/// <summary>A plant is thirsty below it. The player clicks it, or drags it as a can over all others.</summary>
public class WaterPlantPin : Pin, IDragObjectDataProvider
{
    public bool MayDrag => true;
    public DragCursorType DragCursorType => DragCursorType.WaterPlant;
    public object DragSource => this;
    public Transform DragObjectPosition => Transform;
    public Sprite? Sprite => IconUtils.GetIcon("giessen_gespiegelt");
    public DragDropControle DragControle => new WaterPlantControl();
}
