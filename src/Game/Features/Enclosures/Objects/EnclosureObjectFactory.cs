/*
 * Builds troughs, baths, toys and shelters out of a data provider and modules. The data provider
 * has to be on the entity before AddModules runs, since nearly all modules here are built around
 * it. The type of the template then picks the modules for use, which share one pin module. What is
 * needed for selling and placing comes last, and only in the player's own park.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>Makes what animals use in their enclosures.</summary>
public sealed class EnclosureObjectFactory(IMessageBus messageBus, ISoundManager soundManager)
    : GenericFactory<VOEnclosureObjectTemplate, VOEnclosureObject>(messageBus, soundManager)
{
    protected override ConstructionCategory? Category => ConstructionCategory.EnclosureObject;

    protected override ParkObjectDataProvider CreateDataProvider(
        GameEntity entity, VOEnclosureObjectTemplate template, VOEnclosureObject data) =>
        new EnclosureObjectDataProvider(entity, template, data);

    protected override void ModifyData(VOEnclosureObjectTemplate template, VOEnclosureObject data)
    {
        base.ModifyData(template, data);
        // Even an empty list of stages in the template gives the data a list. Without one,
        // Upgrades stays as the base call left it, and while it is null GetUserProductInfo has
        // nothing to remember.
        if (template.Upgrades is not null) data.Upgrades = [];
    }

    protected override void AddModules(
        GameEntity entity, VOEnclosureObjectTemplate template, VOEnclosureObject data, GameObjectDefinition definition)
    {
        base.AddModules(entity, template, data, definition);
        var (thing, pins) = (entity.GetModule<EnclosureObjectDataProvider>()!, AddPinModule(entity, floors: 1));
        entity.AddModule(new StagePathBlockerModule(definition.Barricades));
        switch (template.Type)
        {
            case EnclosureObjectType.Drinking:
                entity.AddModule(new CleaningPlaceModule(thing, MessageBus, pins));
                break;
            case EnclosureObjectType.Feeding:
                entity.AddModule(new FeedingTroughModule(thing, MessageBus, ServiceLocator.GetService<IFactoryManager>(), pins));
                entity.AddModule(new EnclosureObjectWorldActionSpotProviderModule(Paths, NeedType.Food));
                break;
            case EnclosureObjectType.Toy:
                entity.AddModule(new PlaygroundModule(thing, MessageBus, pins));
                entity.AddModule(new AnimationModule());
                entity.AddModule(new EnclosureObjectWorldActionSpotProviderModule(Paths, NeedType.Play));
                break;
            case EnclosureObjectType.Lair:
                var lair = new LairModule(thing, pins);
                entity.AddModule(lair);
                // The assignment puts a missing list into the data as well, so that the module and
                // the data hold the same list. A new list handed to the module alone would be
                // unknown to GetUserProductInfo.
                entity.AddModule(new LairUpgradeModule(template.Upgrades ?? [], data.Upgrades ??= [], lair, MessageBus));
                break;
        }
        // In other parks there is no EnclosureObjectPlacableModule from here on, which is why
        // IsNeededForBreeding asks for it with a null check.
        if (!InOwnPark) return;

        AddShopModule(entity);
        entity.AddModule(new EnclosureObjectPlacableModule(entity, MessageBus));
        entity.AddModule(new EntityPlacementModule(rotatable: true));
    }
}
