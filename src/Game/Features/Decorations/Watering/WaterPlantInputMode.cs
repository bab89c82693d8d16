using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Decorations.Watering;

/// <summary>Waters all plants that the can comes over, or whose pins it does.</summary>
public class WaterPlantInputMode(DragDropManager manager, object draggedObject, DragDropControle controle)
    : SweepPinsInputMode<WaterPlantPin>(manager, draggedObject, controle, "hint_water_plant");
