using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Needs.Panels;

/// <summary>What dragging something to a patient does.</summary>
/// <param name="container">None if the panel itself has put a tool into the player's hand.</param>
public class AnimalNeedControle(
    CareSession session, AnimalDataProvider? animal, NeedDragContainer? container, EnclosureDataProvider? enclosure = null)
    : DragDropControle
{
    public CareSession Session => session;
    public AnimalDataProvider? Animal => animal;
    public NeedDragContainer? DragContainer => container;
    public EnclosureDataProvider? Enclosure => enclosure;

    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new AnimalNeedInputMode(manager, draggedObject, this);
}
