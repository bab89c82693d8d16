using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>An object has been moved or turned. On its way to another enclosure it loses its charges, but not the experience.</summary>
public class UpdateEnclosureObjectCommand(string name, EnclosureObjectDataProvider thing) : UpdateEntityCommand(name, thing)
{
    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        var target = thing.Owner.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES)
            .FirstOrDefault(enclosure => enclosure.GetModule<EnclosureDataProvider>()!.Id == thing.Data.EnclosureInstanceId);
        if (target == thing.EnclosureEntity) return;

        thing.Container?.UnregisterContainedEntity(thing.Owner);
        target?.GetModule<EnclosureContainerModule>()!.RegisterContainedEntity(thing.Owner);
        if (thing.Owner.GetModule<IEnclosureObjectChargeModule>() is not { } charged) return;
        charged.SetCharges(0);
        charged.SetXpFactor(1);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("enclosure_instance_id", thing.Data.EnclosureInstanceId);
    }
}
