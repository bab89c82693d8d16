using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Simulation;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>What one profession has done in the player's park while he was away.</summary>
public abstract class BaseUpdateParkEmployeeSubModule(
    IEntityManager entityManager, IEmployeeManager employeeManager, IStatistics statistics, EpochTime absentSince) : BaseUpdateParkSubModule
{
    protected IEntityManager EntityManager => entityManager;
    protected IEmployeeManager EmployeeManager => employeeManager;
    protected IStatistics StatisticsManager => statistics;
    protected abstract EmployeeType UpdatingEmployeeType { get; }

    public override void Update(int absentSeconds)
    {
        if (Absence.WasAway(absentSeconds)) UpdateEmployees(employeeManager.GetWorkers(UpdatingEmployeeType, absentSince), absentSeconds);
    }

    /// <param name="employees">Who was at work, if anybody.</param>
    /// <param name="absentSeconds">For how long.</param>
    protected abstract void UpdateEmployees(List<VOEmployee> employees, int absentSeconds);

    /// <summary>All things of a kind, but for what the player had in hand when he left.</summary>
    protected List<T> Find<T>(GameEntityType type) where T : class =>
    [
        .. entityManager.GetEntitiesOfType(type).Where(static entity => !entity.IsGhost).Select(static entity => entity.GetModule<T>())
            .OfType<T>(),
    ];

    /// <summary>Writes down who has done how much.</summary>
    protected void Log(List<VOEmployee> workers, IEnumerable<WorkShare> shares)
    {
        foreach (var (person, work, xp, amount) in shares) employeeManager.UpdateWorkLog(workers[person], work, xp, amount);
    }
}
