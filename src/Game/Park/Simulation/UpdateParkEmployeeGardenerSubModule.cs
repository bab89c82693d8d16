using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Simulation;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>Gardeners water the plants.</summary>
public sealed class UpdateParkEmployeeGardenerSubModule(IInstanceManager instances, IEmployeeManager employees, IStatistics statistics)
    : BaseUpdateParkEmployeeSubModule(instances, employees, statistics)
{
    /// <returns>How many plants.</returns>
    public int Update(int absentSeconds)
    {
        var gardeners = EmployeeManager.GetEmployees(EmployeeType.Gardener);
        var plants = Find<DecorationDataProvider>(GameEntityTypeZaz.DECORATIONS).FindAll(static decoration => decoration.IsPlant);
        if (gardeners.Count == 0 || plants.Count == 0) return 0;
        var reached = Math.Max(1, Staffing.Share(plants.Count, gardeners.Count, EmployeeManager.CalcRequiredGardenersCount()));
        int watered = 0, xp = 0;
        foreach (var plant in plants.Take(reached).Where(static plant => plant.Data.WaterTime?.isPast() == true))
        {
            plant.Data.WaterTime = EpochTime.FromDelta(plant.Template.WaterDuration);
            xp += plant.Template.WaterXp * NeedXp.Times(absentSeconds, plant.Template.WaterDuration);
            watered++;
        }
        if (watered == 0) return 0;
        StatisticsManager.IncrementStat("plants_watered", watered);
        DistributeXpForWork(gardeners, xp, watered, EmployeeWorkType.Water);
        return watered;
    }
}
