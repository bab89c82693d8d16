/*
 * Picks the plaster's icon by price option and, when asked for its drag control, first reports
 * itself to HealAnimalWidget.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Rehab.Remedies;

/// <summary>One sort of plaster for one patient.</summary>
public class Plaster : NeedDragContainer
{
    public override string Icon => PriceOption == PriceOptionType.Premium ? "plaster-premium" : "plaster";
    public override DragCursorType DragCursorType => DragCursorType.AnimalHeal;

    public override DragDropControle DragControle()
    {
        Object.Call(nameof(HealAnimalWidget.HealingStarted), this);
        // Session must be set by now, since the control takes it as not null.
        return new HealAnimalControl(Session!, this);
    }
}
