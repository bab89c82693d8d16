using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>Finishes all debris that is ready and that the drag comes over.</summary>
public class FinishCleanDebrisInputMode(DragDropManager manager, object draggedObject, DragDropControle controle)
    : SweepPinsInputMode<FinishCleanDebrisPin>(manager, draggedObject, controle, "hint_finish_debris");
