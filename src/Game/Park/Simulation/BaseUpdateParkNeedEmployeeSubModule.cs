/*
 * Works out what one caring profession did for the animals during the absence. The inherited
 * Update fetches the workers and calls UpdateEmployees, which gathers the inhabited enclosures,
 * sends a CareRound through them and logs the shares that come back. Subclasses supply the needs
 * and the required number of workers.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>A profession that cares for the animals.</summary>
public abstract class BaseUpdateParkNeedEmployeeSubModule(
    IEntityManager entityManager, IEmployeeManager employeeManager, IStatistics statistics, EpochTime absentSince)
    : BaseUpdateParkEmployeeSubModule(entityManager, employeeManager, statistics, absentSince)
{
    protected virtual NeedHandleType HandleType =>
        BaseParkManager.InRehab ? NeedHandleType.Animal : NeedHandleType.Enclosure;

    protected abstract IReadOnlyList<string> HandledNeeds { get; }

    protected abstract int CalculateRequiredEmployeeAmount();

    protected override void UpdateEmployees(List<VOEmployee> employees, int absentSeconds)
    {
        // With nobody at work there is no round, so neither statistics nor work logs change.
        if (employees.Count == 0) return;
        var homes = Find<EnclosureDataProvider>(GameEntityTypeZaz.ENCLOSURES).Select(static enclosure => new Home(enclosure))
            .Where(static home => home.Residents.Count > 0);
        var round = new CareRound(
            HandledNeeds, HandleType == NeedHandleType.Animal, absentSeconds, Const.Number, StatisticsManager.Raise);
        // Log takes the person in a share as an index into this list, so it must be the list whose
        // Count goes into Walk.
        Log(employees, round.Walk([.. homes], employees.Count, CalculateRequiredEmployeeAmount()));
    }
}
