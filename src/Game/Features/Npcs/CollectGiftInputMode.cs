using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>Takes all gifts that the drag comes over.</summary>
public class CollectGiftInputMode(DragDropManager manager, object draggedObject, DragDropControle controle)
    : SweepPinsInputMode<CollectGiftPin>(manager, draggedObject, controle, "hint_collect_gift");
