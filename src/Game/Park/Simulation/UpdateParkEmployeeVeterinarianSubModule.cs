/*
 * Tells the shared care routine of the base class what is particular to veterinarians: their
 * profession, the needs they see to and how many of them the park requires. It keeps no state of
 * its own.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>Veterinarians treat the patients of the Animal Hospital.</summary>
public sealed class UpdateParkEmployeeVeterinarianSubModule(
    IEntityManager entityManager, IEmployeeManager employeeManager, IStatistics statistics, EpochTime absentSince)
    : BaseUpdateParkNeedEmployeeSubModule(entityManager, employeeManager, statistics, absentSince)
{
    protected override EmployeeType UpdatingEmployeeType => EmployeeType.Veterinarian;
    protected override IReadOnlyList<string> HandledNeeds => CareRound.DoctorNeeds;

    /// <summary>
    /// Asked of the employee manager at each call, so a change in the park counts at once.
    /// </summary>
    protected override int CalculateRequiredEmployeeAmount() => EmployeeManager.CalcRequiredDoctorsCount();
}
