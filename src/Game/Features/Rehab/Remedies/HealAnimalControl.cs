/*
 * Ties the dragged Plaster to its own animal and the care session, and hands itself to the
 * HealAnimalInputMode that it creates.
 */
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Rehab.Remedies;

/// <summary>What dragging a plaster does.</summary>
public class HealAnimalControl(CareSession session, Plaster item) : AnimalNeedControle(session, item.Animal, item)
{
    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new HealAnimalInputMode(manager, draggedObject, this);
}
