using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Simulation;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>Gardeners water the plants.</summary>
public sealed class UpdateParkEmployeeGardenerSubModule(
    IEntityManager entityManager, IEmployeeManager employeeManager, IStatistics statistics, EpochTime absentSince)
    : BaseUpdateParkEmployeeSubModule(entityManager, employeeManager, statistics, absentSince)
{
    public int WateredPlants { get; private set; }

    protected override EmployeeType UpdatingEmployeeType => EmployeeType.Gardener;

    protected override void UpdateEmployees(List<VOEmployee> employees, int absentSeconds)
    {
        var plants = Find<DecorationDataProvider>(GameEntityTypeZaz.DECORATIONS).FindAll(static decoration => decoration.IsPlant);
        var reached = Staffing.PlantsReached(plants.Count, employees.Count, EmployeeManager.CalcRequiredGardenersCount());
        var xp = 0;
        foreach (var plant in plants.Take(reached).Where(static plant => plant.Data.WaterTime?.isPast() == true))
        {
            plant.Data.WaterTime = EpochTime.FromDelta(plant.Template.WaterDuration);
            xp += plant.Template.WaterXp * NeedXp.Times(absentSeconds, plant.Template.WaterDuration);
            WateredPlants++;
        }
        if (WateredPlants == 0) return;
        StatisticsManager.Raise(Tallies.PlantsWatered(WateredPlants));
        DistributeXpForWork(employees, xp, WateredPlants, EmployeeWorkType.Water);
    }
}
