/*
 * Moves an animal into the enclosure that its data names, and adds that enclosure's id and the
 * state of its position to the transfer data.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Commands;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>An animal stands somewhere else, perhaps in another enclosure.</summary>
public class UpdateAnimalCommand(string name, AnimalDataProvider animal) : UpdateEntityCommand(name, animal), IUnasked
{
    private readonly AnimalDataProvider animal = animal;

    protected override void ExecuteCommand()
    {
        var home = EnclosureContainerModule.Find(animal.Owner.EntityManager, animal.Data.EnclosureInstanceId);
        // The home stays as it is if the id finds no enclosure or the animal lives there already.
        if (home is not null && home != animal.Home) animal.MoveInto(home);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("enclosure_instance_id", animal.Data.EnclosureInstanceId);
        data.Add("is_position_invalid", animal.Data.IsCurrentPositionInvalid);
    }
}
