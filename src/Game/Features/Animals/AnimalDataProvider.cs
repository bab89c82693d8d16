using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rules.Popularity;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>Ties an animal to what the server stores of it.</summary>
public sealed class AnimalDataProvider(GameEntity owner, VOAnimalTemplate template, VOAnimal data)
    : ParkObjectDataProvider<VOAnimalTemplate, VOAnimal>(owner, template, data, GameEntityTypeZaz.ANIMALS), IPopularityGranter,
        ISkinVariantNameProvider
{
    public int Popularity => Attraction.OfAnimal(
        Template.Popularity, Data.Level, Data.AdultTime is not null, Data.IsHealed, Const.Get("animal_level_popularity_factor"),
        Const.Get("animal_baby_popularity_factor"), Const.Get("rehab_popularity_factor"));

    public string? VariantId => Data.VariantId;

    /// <summary>The paints of the variants come with the animals.</summary>
    public string ResourcePackName => "animals";

    public override string CreateAction => ForPark("createAnimalInEnclosure");
    protected override string UpdateAction => ForPark("updateAnimal");
    protected override string RemovalAction => ForPark("collectAnimalFromEnclosure");
}
