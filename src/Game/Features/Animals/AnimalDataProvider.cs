using Halvorn.Core.Entities;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>Ties an animal to what the server stores of it.</summary>
public sealed class AnimalDataProvider(GameEntity owner, VOAnimalTemplate template, VOAnimal data)
    : ParkObjectDataProvider<VOAnimalTemplate, VOAnimal>(owner, template, data, GameEntityTypeZaz.ANIMALS)
{
    public override string CreateAction => ForPark("createAnimalInEnclosure");
    protected override string UpdateAction => ForPark("updateAnimal");
    protected override string RemovalAction => ForPark("collectAnimalFromEnclosure");
}
