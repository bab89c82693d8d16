/*
 * Sets the shared remedy panel up for Drug_Rehab. PillContainer calls DruggingStarted by name,
 * which passes the chosen item on to ItemTaken.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Needs;

namespace Halvorn.Fennic.Features.Rehab.Remedies;

/// <summary>Offers medicine for a patient.</summary>
public class DrugAnimalWidget : RemedyWidget
{
    public override NeedType NeedType => NeedType.Drug_Rehab;

    protected override string SelectionHint => "hint_drug_selection";

    [Operation]
    public void DruggingStarted(PillContainer item) => ItemTaken(item);
}
