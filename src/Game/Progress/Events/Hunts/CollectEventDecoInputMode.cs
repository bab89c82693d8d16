using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>Empties all decorations of an event that the pin comes over, or whose pins it does.</summary>
public class CollectEventDecoInputMode(DragDropManager manager, object draggedObject, DragDropControle controle)
    : SweepPinsInputMode<CollectEventDecoPin>(manager, draggedObject, controle, "hint_collect_event_deco");
