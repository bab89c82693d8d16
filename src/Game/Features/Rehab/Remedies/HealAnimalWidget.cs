/*
 * Sets the shared remedy panel up for Heal_Rehab. Plaster calls HealingStarted by name, which
 * passes the chosen item on to ItemTaken.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Needs;

namespace Halvorn.Fennic.Features.Rehab.Remedies;

/// <summary>Offers a plaster for a patient.</summary>
public class HealAnimalWidget : RemedyWidget
{
    public override NeedType NeedType => NeedType.Heal_Rehab;

    protected override string SelectionHint => "hint_heal_selection";

    [Operation]
    public void HealingStarted(Plaster item) => ItemTaken(item);
}
