/*
 * Wraps each plant among the decorations as an IPlant and lets one WateringRound decide which of
 * them the gardeners reach. The round sees and waters the plants only through that wrapper, which
 * writes the new time straight into the decoration's data.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Decorations;
using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>Gardeners water the plants.</summary>
public sealed class UpdateParkEmployeeGardenerSubModule(
    IEntityManager entityManager, IEmployeeManager employeeManager, IStatistics statistics, EpochTime absentSince)
    : BaseUpdateParkEmployeeSubModule(entityManager, employeeManager, statistics, absentSince)
{
    /// <summary>
    /// Stays 0 until a round has been walked; the command sends it to the server.
    /// </summary>
    public int WateredPlants { get; private set; }

    protected override EmployeeType UpdatingEmployeeType => EmployeeType.Gardener;

    protected override void UpdateEmployees(List<VOEmployee> employees, int absentSeconds)
    {
        var plants = Find<DecorationDataProvider>(GameEntityTypeZaz.DECORATIONS).Where(static decoration => decoration.IsPlant)
            .Select(static plant => new Plant(plant)).ToList();
        var round = new WateringRound(plants, employees.Count, Const.Number, StatisticsManager.Raise);
        Log(employees, round.Walk(absentSeconds));
        WateredPlants = round.Watered;
    }

    private sealed class Plant(DecorationDataProvider plant) : IPlant
    {
        public string Id => plant.Id;
        /// <summary>
        /// A plant without a water time is not thirsty: null compared with true gives false.
        /// </summary>
        public bool Thirsty => plant.Data.WaterTime?.isPast() == true;
        public int WaterDuration => plant.Template.WaterDuration;
        public int WaterXp => plant.Template.WaterXp;
        /// <summary>
        /// Moves the time on by the plant's own duration, so it isn't thirsty again until that has
        /// run out.
        /// </summary>
        public void Water() => plant.Data.WaterTime = EpochTime.FromDelta(WaterDuration);
    }
}
