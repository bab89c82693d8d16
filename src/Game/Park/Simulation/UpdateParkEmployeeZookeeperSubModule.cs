/*
 * Tells the shared care routine of the base class what is particular to zookeepers: their
 * profession, their needs and the number required. It differs from the veterinarians' in that the
 * needs depend on the handle type.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>Zookeepers feed the animals, wash them and play with them.</summary>
public sealed class UpdateParkEmployeeZookeeperSubModule(
    IEntityManager entityManager, IEmployeeManager employeeManager, IStatistics statistics, EpochTime absentSince)
    : BaseUpdateParkNeedEmployeeSubModule(entityManager, employeeManager, statistics, absentSince)
{
    protected override EmployeeType UpdatingEmployeeType => EmployeeType.Zookeeper;
    /// <summary>
    /// Worked out at each read: true is passed for needs of single animals, false for those an
    /// enclosure shares.
    /// </summary>
    protected override IReadOnlyList<string> HandledNeeds => CareRound.KeeperNeeds(HandleType == NeedHandleType.Animal);

    protected override int CalculateRequiredEmployeeAmount() => EmployeeManager.CalcRequiredZookeepersCount();
}
