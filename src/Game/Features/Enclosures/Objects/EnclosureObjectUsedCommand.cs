using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Statistics;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>An object has met a need. The experience stays with it until the player collects it.</summary>
/// <param name="need">The timer that has run out.</param>
/// <param name="used">What gives a charge for it.</param>
/// <param name="patient">Whose need it is; without one that of the whole enclosure.</param>
public class EnclosureObjectUsedCommand(INeedModule need, EnclosureObjectChargeModule used, AnimalDataProvider? patient = null)
    : AbstractCommand, IUnasked
{
    private int grantedXp;

    public override string CommandName { get; } =
        BaseParkManager.InRehab ? "enclosureObjectUsedRehab" : "enclosureObjectUsed";

    protected override void ExecuteCommand()
    {
        var home = Home.Around(used.DataProvider);
        var deed = home.Deed(need.NeedType, patient: patient);
        grantedXp = deed.XpThrough(used.CareObject);
        used.Xp += grantedXp;
        used.ConsumeCharge();
        need.ResetNeed();
        patient?.Treat(need.NeedType);

        ServiceLocator.GetService<IStatistics>().Raise(deed.CountedThrough(used.CareObject));
        foreach (var animal in patient is null ? home.Residents : [patient])
            Bus.Publish(new AnimalNeedFulfilledMessage(this, animal, need.NeedType));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        if (patient is not null) data.Add("animal_instance_id", patient.Id);
        data.Add(patient is null ? "instance_id" : "enclosure_object_instance_id", used.Id);
        data.Add("granted_xp", grantedXp);
    }
}
