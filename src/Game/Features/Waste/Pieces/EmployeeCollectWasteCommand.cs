/*
 * Credits a cleaner with one piece in his work log, then removes the entity and takes the piece
 * off the manager's sum. Both removals belong together, as the sum stands for the pieces lying
 * about.
 */
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Waste;

namespace Halvorn.Fennic.Features.Waste.Pieces;

/// <summary>A cleaner picks up a piece of litter.</summary>
public class EmployeeCollectWasteCommand(WasteDataProvider waste, VOEmployee employee, IWasteManager wasteManager)
    : AbstractEmployeeWorkLogCommand(employee)
{
    public override string CommandName => "employeeCollectWaste";

    protected override void ExecuteCommand()
    {
        UpdateWorkLog(EmployeeWorkType.Waste, WasteReward.Count(1), 1);
        waste.Owner.EntityManager.RemoveEntity(waste.Owner);
        wasteManager.WasteRemoved(Litter.Piece);
    }
}
