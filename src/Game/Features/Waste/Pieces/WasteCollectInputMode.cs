using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Waste.Pieces;

/// <summary>Picks up all litter that the drag comes over, and empties the bins whose pins it meets.</summary>
public class WasteCollectInputMode(DragDropManager manager, object draggedObject, DragDropControle controle)
    : SweepPinsInputMode<CollectWastePin>(manager, draggedObject, controle, "hint_collect_waste");
