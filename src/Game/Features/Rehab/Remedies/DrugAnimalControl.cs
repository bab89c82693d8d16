/*
 * Ties the dragged PillContainer to its own animal and the care session, and hands itself to the
 * DrugAnimalInputMode that it creates.
 */
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Rehab.Remedies;

/// <summary>What dragging medicine does.</summary>
public class DrugAnimalControl(CareSession session, PillContainer item) : AnimalNeedControle(session, item.Animal, item)
{
    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new DrugAnimalInputMode(manager, draggedObject, this);
}
