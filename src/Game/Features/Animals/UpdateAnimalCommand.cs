using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>An animal stands somewhere else, perhaps in another enclosure.</summary>
public class UpdateAnimalCommand(string name, AnimalDataProvider animal) : UpdateEntityCommand(name, animal)
{
    private readonly AnimalDataProvider animal = animal;

    protected override void ExecuteCommand()
    {
        var wanted = animal.Data.EnclosureInstanceId;
        if (animal.Home?.DataProvider.Id == wanted) return;
        var home = animal.Owner.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES)
            .Select(static enclosure => enclosure.GetModule<EnclosureContainerModule>()!)
            .FirstOrDefault(other => other.DataProvider.Id == wanted);
        if (home is not null) animal.MoveInto(home);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("enclosure_instance_id", animal.Data.EnclosureInstanceId);
        data.Add("is_position_invalid", animal.Data.IsCurrentPositionInvalid);
    }
}
