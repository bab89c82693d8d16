/*
 * Builds a decoration's entity on top of the modules that the base adds. Spots at which people can
 * stop come in every park; watering, event drops, placing and the shop module come only in the
 * player's own. The order matters, since later steps fetch the data provider and the pin module
 * from the entity.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Features.Decorations.Spots;
using Halvorn.Fennic.Features.Decorations.Watering;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Decorations;

/// <summary>Makes plants and other pretty things.</summary>
public sealed class DecorationFactory(IMessageBus messageBus, ISoundManager soundManager)
    : GenericFactory<VODecorationTemplate, VODecoration>(messageBus, soundManager)
{
    protected override ConstructionCategory? Category => ConstructionCategory.Decoration;

    protected override ParkObjectDataProvider CreateDataProvider(GameEntity entity, VODecorationTemplate template, VODecoration data) =>
        new DecorationDataProvider(entity, template, data);

    protected override void AddModules(GameEntity entity, VODecorationTemplate template, VODecoration data, GameObjectDefinition definition)
    {
        base.AddModules(entity, template, data, definition);
        // The data provider is fetched without a null check here and below, so it must be on the
        // entity once the base call returns.
        entity.AddModule(definition.ActionSpotType == "world"
            ? new WorldActionSpotProviderModule(Paths, registerToPathManager: true)
            : new DecorationActionSpotProviderModule(Paths, entity.GetModule<DecorationDataProvider>()!));
        if (!InOwnPark) return;

        if (template.Type == DecorationType.PLANT)
            entity.AddModule(new DecorationWaterModule(entity.GetModule<DecorationDataProvider>()!, MessageBus, AddPinModule(entity)));
        // A plant of an event already has a PinModule from the step above, and shares it; an
        // object of an event gets one here if it has none. This step must therefore stay behind
        // the plant's.
        if (template.EventInfo is not null)
            entity.AddModule(new EventDecoModule(
                entity.GetModule<DecorationDataProvider>()!, entity.GetModule<PinModule>() ?? AddPinModule(entity)));
        entity.AddModule(new ParkEntrancePlacableModule(entity));
        entity.AddModule(new EntityPlacementModule(rotatable: true));
        AddShopModule(entity);
    }
}
