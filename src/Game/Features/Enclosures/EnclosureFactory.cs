/*
 * Puts together the entity of an enclosure, module by module. ModifyData sets the room for
 * animals, CreateDataProvider makes the provider, and AddModules adds what builds on it. The order
 * in there counts, for later modules take earlier ones: the pins go into the construction, tracker
 * and need modules, the container into the tracker and the action spots. The Animal Hospital and
 * parks of other players get fewer modules.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.Tiles;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Features.Enclosures.Grounds;
using Halvorn.Fennic.Features.Enclosures.Spots;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>Makes enclosures. Which modules they get depends on whose park it is, and of what kind.</summary>
public sealed class EnclosureFactory(IMessageBus messageBus, ISoundManager soundManager, IInstanceManager instances)
    : GenericFactory<VOEnclosureTemplate, VOEnclosure>(messageBus, soundManager)
{
    protected override ConstructionCategory? Category => ConstructionCategory.Enclosure;

    protected override void ModifyData(VOEnclosureTemplate template, VOEnclosure data)
    {
        base.ModifyData(template, data);
        // Only the room for animals is set here. The provider's constructor takes the room for
        // objects from the template and works out that for decorations from the number of
        // extensions.
        data.Space = template.Space;
    }

    /// <summary>
    /// Its constructor already acts on the entity: it applies the stored floor and cells, or the
    /// hospital's meadow in the player's own park, so modules added later find that shape.
    /// </summary>
    protected override ParkObjectDataProvider CreateDataProvider(GameEntity entity, VOEnclosureTemplate template, VOEnclosure data) =>
        new EnclosureDataProvider(entity, template, data, MessageBus, instances);

    protected override void AddModules(GameEntity entity, VOEnclosureTemplate template, VOEnclosure data, GameObjectDefinition definition)
    {
        base.AddModules(entity, template, data, definition);
        var enclosure = entity.GetModule<EnclosureDataProvider>()!;
        var (input, parkType) = (ServiceLocator.GetService<IInputManager>(), instances.Current.ParkManager.ShownType);
        // Patients live on the meadow itself, and each has needs of its own.
        var inRehab = parkType == ParkType.Rehab;

        entity.AddModule(new EnclosurePlacableModule(entity));
        if (!inRehab)
        {
            entity.AddModule(new EntityPlacementModule(rotatable: true, stepSize: 2));
            entity.AddModule(new EnclosureGroundModule([.. definition.GroundDefinitions ?? []]));
        }
        entity.AddModule(new BorderModule());
        // It makes its stage and fences from the occupied cells as soon as it gets its owner. The
        // container may come later, because it is looked up at each use and may be null.
        entity.AddModule(new EnclosureStageModule(ServiceLocator.GetService<IStageManager>(), input, parkType));

        var pins = AddPinModule(entity, floors: 1);
        // Its models are the sections of its fence.
        pins.ComesDown = false;
        entity.AddModule(new EntityConstructionModule(template, data, "Enclosure", pins, MessageBus));

        var container = new EnclosureContainerModule(enclosure, MessageBus);
        entity.AddModule(container);
        container.InitializeContainedEntities(instances.Current.EntityManager);

        var tracker = new AnimalsInEnclosureTrackerModule(container, pins, MessageBus, InOwnPark);
        entity.AddModule(tracker);
        entity.AddModule(new EnclosureActionSpotProviderModule(Paths, container, tracker, parkType));
        // The needs of the enclosure as a whole and its link to the paths matter only in the
        // player's own park, outside the hospital. Modules that other parks need too must be added
        // above.
        if (!InOwnPark || inRehab) return;

        entity.AddModule(new EnclosureNeedFoodModule(input, MessageBus, enclosure, container, pins));
        entity.AddModule(new EnclosureNeedCareModule(input, MessageBus, enclosure, container, pins));
        entity.AddModule(new EnclosureNeedPlayModule(input, MessageBus, enclosure, container, pins));
        entity.AddModule(new PathNetworkConnectionModule(data, MessageBus, Paths, pins));
    }
}
