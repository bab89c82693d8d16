/*
 * Hands the sponge's drag to CareAnimalInputMode. It has no container, unlike the controls for
 * medicine and plasters, and takes the session's enclosure, as one drag may serve several
 * patients.
 */
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Rehab.Washing;

/// <summary>What the sponge does in the Animal Hospital.</summary>
public class CareAnimalControl(CareSession session, AnimalDataProvider animal)
    : AnimalNeedControle(session, animal, container: null, session.Enclosure)
{
    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new CareAnimalInputMode(manager, draggedObject, this);
}
