using Halvorn.Fennic.Park.Commands;

namespace Halvorn.Fennic.Features.Enclosures.Decorations;

/// <summary>A decoration has been moved or turned, within its enclosure or into another.</summary>
public sealed class UpdateEnclosureDecoCommand(string name, EnclosureDecoDataProvider deco) : UpdateEntityCommand(name, deco)
{
    protected override void ExecuteCommand() =>
        EnclosureContainerModule.Find(deco.Owner.EntityManager, deco.Data.EnclosureInstanceId)!.TakeOver(deco.Owner);

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("enclosure_instance_id", deco.Data.EnclosureInstanceId);
    }
}
