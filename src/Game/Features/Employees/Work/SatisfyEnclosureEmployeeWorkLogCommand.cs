/*
 * Carries out an employee's care for one need across a whole enclosure: it works out the
 * experience, resets the enclosure's need, raises the statistics and writes the deed into his work
 * log.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Features.Employees.Work;

/// <summary>A zookeeper has met a need of all animals in an enclosure.</summary>
public sealed class SatisfyEnclosureEmployeeWorkLogCommand(IEmployee employee, EnclosureNeedModule need)
    : AbstractEmployeeWorkLogCommand(employee)
{
    public override string CommandName => "employeeSatisfyEnclosureNeed";

    protected override void ExecuteCommand()
    {
        var home = new Home(need.EnclosureDataProvider);
        var (xp, counted) = new KeeperWork(home, ModifierProvider.Current, Const.Number).LookAfterAll(need.NeedType.Key);
        need.ResetNeed();
        ServiceLocator.GetService<IStatistics>().Raise(counted);
        // Counts as one deed, however many animals the enclosure holds; only the experience comes
        // from LookAfterAll.
        UpdateWorkLog(WorkLogs.WorkFor(need.NeedType.Key), xp, 1);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        // Here the id is the enclosure's, not that of an animal.
        data.Add("instance_id", need.EnclosureDataProvider.Id);
        data.Add("need_type", need.NeedType);
    }
}
