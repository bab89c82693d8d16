/*
 * Carries out an employee's care for one need of one animal: it works out the experience, resets
 * the need, raises the statistics and writes the deed into his work log.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Employees.Work;

/// <summary>Somebody of the Animal Hospital has met a need of a patient.</summary>
public sealed class SatisfyAnimalNeedEmployeeWorkLogCommand(IEmployee employee, AnimalNeedModule need)
    : AbstractEmployeeWorkLogCommand(employee)
{
    public override string CommandName => "employeeSatisfyAnimalNeed";

    protected override void ExecuteCommand()
    {
        var (patient, key) = (new Resident(need.Animal), need.NeedType.Key);
        var (xp, counted) = new KeeperWork(Home.Around(need.Animal), ModifierProvider.Current, Const.Number).Nurse(patient, key);
        // The need starts anew with its own Duration, and only after Nurse has worked with it as
        // it was.
        patient.ResetNeed(key, patient.NeedOf(key).Duration);
        ServiceLocator.GetService<IStatistics>().Raise(counted);
        UpdateWorkLog(WorkLogs.WorkFor(key), xp, 1);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        // The animal's id, whereas GrantEmployeeXP sends the employee's under the same key.
        data.Add("instance_id", need.Animal.Id);
        data.Add("need_type", need.NeedType);
    }
}
