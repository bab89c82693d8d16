/*
 * Sends the cleaners on one CleaningRound over the park's bins and logs what it yields for them.
 * Waste and visitor count come from earlier steps of the same refresh, so those must have been
 * updated before this one.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Waste.Bins;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Waste;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>Visitors use the bins, and cleaners empty them and sweep up the rest.</summary>
public sealed class UpdateParkEmployeeGarbageManSubModule(
    IEntityManager entityManager, IEmployeeManager employeeManager, IStatistics statistics, EpochTime absentSince,
    UpdateParkVisitorsSubModule visitors, Func<int> calculatedWaste)
    : BaseUpdateParkEmployeeSubModule(entityManager, employeeManager, statistics, absentSince)
{
    /// <summary>How much of what was dropped is gone, in hundredths of a piece.</summary>
    public int HandledSpawnedWasteAmount { get; private set; }

    protected override EmployeeType UpdatingEmployeeType => EmployeeType.Garbageman;

    protected override void UpdateEmployees(List<VOEmployee> employees, int absentSeconds)
    {
        var bins = Find<WasteBinModule>(GameEntityTypeZaz.BUILDINGS);
        var round = new CleaningRound(bins, employees.Count, Const.Number, StatisticsManager.Raise);
        // The waste is asked for only now: when this object was built, the waste step had not run
        // and its figure was still 0.
        Log(employees, round.Walk(calculatedWaste(), visitors.CurrentVisitors));
        // The command takes this off the waste dropped, to find what still has to be spawned.
        HandledSpawnedWasteAmount = round.Handled;
    }
}
