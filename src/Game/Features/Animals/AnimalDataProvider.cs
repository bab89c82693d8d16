using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Entities;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>Ties an animal to what the server stores of it.</summary>
public sealed class AnimalDataProvider(GameEntity owner, VOAnimalTemplate template, VOAnimal data)
    : ParkObjectDataProvider<VOAnimalTemplate, VOAnimal>(owner, template, data, GameEntityTypeZaz.ANIMALS), IPopularityGranter,
        ISkinVariantNameProvider, IEnclosureObjectModule
{
    public GameEntity? EnclosureEntity { get; set; }

    public int Popularity => Template.PopularityOf(Data);

    /// <summary>The paints of the variants come with the animals.</summary>
    public override string ResourcePackName => "animals";

    public override string CreateAction => ForPark("createAnimalInEnclosure");
    protected override string UpdateAction => ForPark("updateAnimal");
    protected override string DefaultRemovalAction => ForPark("collectAnimalFromEnclosure");
}
