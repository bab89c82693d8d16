/*
 * Picks the medicine's icon by price option and, when asked for its drag control, first reports
 * itself to DrugAnimalWidget.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Rehab.Remedies;

/// <summary>One sort of medicine for one patient.</summary>
public class PillContainer : NeedDragContainer
{
    public override string Icon => PriceOption == PriceOptionType.Premium ? "medicine-premium" : "medicine";
    public override DragCursorType DragCursorType => DragCursorType.AnimalDrug;

    public override DragDropControle DragControle()
    {
        Object.Call(nameof(DrugAnimalWidget.DruggingStarted), this);
        // Session must be set by now, since the control takes it as not null.
        return new DrugAnimalControl(Session!, this);
    }
}
