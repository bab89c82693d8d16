using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Simulation;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>What one profession has done in the player's park while he was away.</summary>
public abstract class BaseUpdateParkEmployeeSubModule(IInstanceManager instances, IEmployeeManager employees, IStatistics statistics)
{
    protected IEmployeeManager EmployeeManager => employees;
    protected IStatistics StatisticsManager => statistics;

    /// <summary>All things of a kind.</summary>
    protected List<T> Find<T>(GameEntityType type) where T : ParkObjectDataProvider =>
        [.. instances.Own.EntityManager.GetEntitiesOfType(type).Select(static entity => entity.GetModule<T>()).OfType<T>()];

    /// <summary>Writes down who has done how much.</summary>
    protected void DistributeXpForWork(List<VOEmployee> workers, int xp, int count, EmployeeWorkType type)
    {
        foreach (var (person, share, amount) in Staffing.Divide(workers.Count, xp, count))
            employees.UpdateWorkLog(workers[person], type, share, amount);
    }
}
