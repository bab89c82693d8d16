using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Decorations.Watering;

/// <summary>A plant is thirsty below it.</summary>
public class WaterPlantPin() : SweepPin<WaterPlantControl>("giessen_gespiegelt", DragCursorType.WaterPlant);
