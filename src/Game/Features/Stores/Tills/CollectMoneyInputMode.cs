using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Stores.Tills;

/// <summary>Empties the tills of all pins and buildings that the drag comes over.</summary>
public class CollectMoneyInputMode(DragDropManager manager, object draggedObject, DragDropControle controle)
    : SweepPinsInputMode<CollectMoneyPin>(manager, draggedObject, controle, "hint_collect_money");
