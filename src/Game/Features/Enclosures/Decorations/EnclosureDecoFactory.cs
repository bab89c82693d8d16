/*
 * Builds decoration entities for enclosures, giving each its data provider and its modules. What
 * stands in the player's own park can also be placed, moved and offered in the shop; elsewhere it
 * gets only the base modules and the path blocker.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Enclosures.Decorations;

/// <summary>Makes what enclosures are decorated with.</summary>
public sealed class EnclosureDecoFactory(IMessageBus messageBus, ISoundManager soundManager)
    : GenericFactory<VOEnclosureDecoTemplate, VOEnclosureDeco>(messageBus, soundManager)
{
    protected override ConstructionCategory? Category => ConstructionCategory.EnclosureDeco;

    protected override ParkObjectDataProvider CreateDataProvider(
        GameEntity entity, VOEnclosureDecoTemplate template, VOEnclosureDeco data) => new EnclosureDecoDataProvider(entity, template, data);

    protected override void AddModules(
        GameEntity entity, VOEnclosureDecoTemplate template, VOEnclosureDeco data, GameObjectDefinition definition)
    {
        base.AddModules(entity, template, data, definition);
        entity.AddModule(new StagePathBlockerModule());
        // Everything below serves the player's own changes to the park, so a decoration in another
        // park goes without it.
        if (!InOwnPark) return;

        entity.AddModule(new EntityPlacementModule(rotatable: true));
        // The data provider has to be on the entity by now, as the module reads the template, the
        // data and the owner from it.
        entity.AddModule(new EnclosureDecoPlacableModule(entity.GetModule<EnclosureDecoDataProvider>()!, MessageBus));
        AddShopModule(entity);
    }
}
