/*
 * Ties a care session to a drag of the sponge: CreateInputMode hands this object to a new
 * CleanEnclosureInputMode, which reads the session and the enclosure back from it.
 */
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Needs.Cleaning;

/// <summary>What dragging the sponge through an enclosure does.</summary>
public class CleanEnclosureControl(CareSession session) : DragDropControle
{
    public CareSession Session => session;
    public EnclosureDataProvider Enclosure => session.Enclosure;

    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new CleanEnclosureInputMode(manager, draggedObject, this);
}
