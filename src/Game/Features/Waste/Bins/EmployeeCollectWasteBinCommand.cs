/*
 * Enters a bin's contents in the cleaner's work log, then empties it; unlike
 * CollectWasteBinCommand it grants no reward here.
 */
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Features.Waste.Bins;

/// <summary>A cleaner empties a bin.</summary>
public class EmployeeCollectWasteBinCommand(WasteBinModule wasteBin, VOEmployee employee) : AbstractEmployeeWorkLogCommand(employee)
{
    public override string CommandName => "employeeCollectWasteBin";

    protected override void ExecuteCommand()
    {
        // The count is read before the next line sets it to zero; the other way round, the log
        // would get an empty bin.
        UpdateWorkLog(EmployeeWorkType.Wastebin, WasteReward.Count(wasteBin.CurrentWaste), 1);
        wasteBin.CurrentWaste = 0;
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("instance_id", wasteBin.Id);
    }
}
