/*
 * Books a watering for a gardener: the template's WaterXp goes into his work log without the perk
 * that raises the player's own, then one plant is counted and its water time starts anew.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Decorations.Watering;

/// <summary>A gardener waters a plant. Its pin goes with the next tick.</summary>
public sealed class EmployeeWaterPlantCommand(DecorationDataProvider plant, VOEmployee employee) : AbstractEmployeeWorkLogCommand(employee)
{
    public override string CommandName => "employeeWaterPlant";

    protected override void ExecuteCommand()
    {
        // This also sets the work type that the base's AddTransferData sends, so it must run
        // before the data is gathered.
        UpdateWorkLog(EmployeeWorkType.Water, plant.Template.WaterXp, 1);
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.PlantsWatered(1));
        plant.Water();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("instance_id", plant.Id);
    }
}
