/*
 * Collects the experience at an enclosure object and credits it to an employee's work log instead
 * of granting it to the player at once. ExecuteCommand has to run before AddTransferData, which
 * sends the amount found there.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Employees.Work;

/// <summary>A zookeeper takes along the experience that lies at a trough, toy or bath.</summary>
public sealed class ZookeeperCollectXpWorkLogCommand(IEmployee employee, EnclosureObjectChargeModule thing)
    : AbstractEmployeeWorkLogCommand(employee)
{
    /// <summary>
    /// Carries the result from ExecuteCommand to AddTransferData; it is 0 until then.
    /// </summary>
    private int calculatedXp;

    /// <summary>
    /// Chosen once, when the command is created, and kept even if InRehab changes later.
    /// </summary>
    public override string CommandName { get; } = BaseParkManager.InRehab ? "zookeeperCollectXpRehab" : "zookeeperCollectXp";

    protected override void ExecuteCommand()
    {
        var (home, need) = (Home.Around(thing.DataProvider), thing.NeedType.Key);
        calculatedXp = new KeeperWork(home, ModifierProvider.Current, Const.Number).Collect(thing, need);
        UpdateWorkLog(WorkLogs.WorkFor(need), calculatedXp, 1);
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.XpPinCollected());
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("object_instance_id", thing.Id);
        // Without an enclosure or its data provider, the entry is still added, with null as its
        // value.
        data.Add("enclosure_id", thing.EnclosureEntity?.GetModule<EnclosureDataProvider>()?.Id);
        data.Add("client_xp", calculatedXp);
    }
}
