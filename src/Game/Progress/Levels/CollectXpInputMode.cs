using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>Collects the experience of all pins that the drag comes over.</summary>
public class CollectXpInputMode(DragDropManager manager, object draggedObject, DragDropControle controle)
    : SweepPinsInputMode<CollectXpPin>(manager, draggedObject, controle, "hint_collect_xp");
