using Halvorn.Fennic.Park.Commands;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>An object has been moved or turned. On its way to another enclosure it loses its charges, but not the experience.</summary>
public class UpdateEnclosureObjectCommand(string name, EnclosureObjectDataProvider thing) : UpdateEntityCommand(name, thing)
{
    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        var home = EnclosureContainerModule.Find(thing.Owner.EntityManager, thing.Data.EnclosureInstanceId)!;
        if (!home.TakeOver(thing.Owner) || thing.Owner.GetModule<IEnclosureObjectChargeModule>() is not { } charged) return;
        charged.SetCharges(0);
        charged.SetXpFactor(1);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("enclosure_instance_id", thing.Data.EnclosureInstanceId);
    }
}
