using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>Makes animals.</summary>
public sealed class AnimalFactory(IMessageBus messageBus, ISoundManager soundManager)
    : GenericFactory<VOAnimalTemplate, VOAnimal>(messageBus, soundManager)
{
    protected override ConstructionCategory? Category => ConstructionCategory.Animal;

    protected override string LayerName => SilentEntityManager.LAYER_AGENT;

    protected override ParkObjectDataProvider CreateDataProvider(GameEntity entity, VOAnimalTemplate template, VOAnimal data) =>
        new AnimalDataProvider(entity, template, data);

    protected override void AddModules(GameEntity entity, VOAnimalTemplate template, VOAnimal data, GameObjectDefinition definition)
    {
        base.AddModules(entity, template, data, definition);
        if (InOwnPark) AddShopModule(entity);
        entity.Renderer.State = data.AdultTime is not null ? "baby" : data.Gender.ToString().ToLowerInvariant();
    }
}
