/*
 * Puts together the entity of a tile from its template and its stored data. The kind of park sets
 * the size and the looks, and whether it is the player's own decides which modules a tile gets.
 * AddModules gives looks and walkable ground to tiles in both cases, but placing and the shop to
 * those in the own park.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Grounds;

/// <summary>Makes the tiles of paths and squares. How large they are is up to the park.</summary>
public sealed class GroundFactory(IMessageBus messageBus, ISoundManager soundManager, IInstanceManager instances)
    : GenericFactory<VOGroundTemplate, VOGround>(messageBus, soundManager)
{
    protected override string LayerName => SilentEntityManager.LAYER_GROUND;
    protected override ConstructionCategory? Category => ConstructionCategory.Ground;

    /// <summary>
    /// Counts as the main park as long as there is no park data.
    /// </summary>
    private ParkType Park => instances.Current.ParkManager.ParkData?.ParkType ?? ParkType.Main;

    protected override CellSet GetCells(VOGround data, GameObjectDefinition definition)
    {
        // The size comes from the park and not from the definition; with a size of 2, a tile takes
        // 2 by 2 cells.
        var size = Park.NavRectSize();
        return new(0, 0, size, size);
    }

    /// <summary>Nobody is to take it for a path.</summary>
    protected override GameEntity CreateUndefinedEntity(string templateId, string reason) =>
        CreateNullEntity($"ground.{templateId}", reason, SilentEntityManager.LAYER_GAME_OBJECT);

    protected override ParkObjectDataProvider CreateDataProvider(GameEntity entity, VOGroundTemplate template, VOGround data) =>
        new GroundDataProvider(entity, template, data);

    protected override void AddModules(GameEntity entity, VOGroundTemplate template, VOGround data, GameObjectDefinition definition)
    {
        base.AddModules(entity, template, data, definition);
        if (InOwnPark) AddShopModule(entity);
        // In another player's park, it would only take the clicks that are meant for what lies on it.
        else entity.RemoveModules<EntityInteractionModule>();
        // A definition without looks, or with none for this park, gives an empty list and not
        // null.
        var looks = definition.GroundDefinitions?.Where(look => look.MatchesPark(Park)) ?? [];
        entity.AddModule(new GroundModule([.. looks]));
        entity.AddModule(new NavRectEntityModule(Paths, entity));
        if (!InOwnPark) return;

        // GroundConstructionControl expects this module on a tile that it creates, and sets
        // Repaves on it.
        entity.AddModule(new GroundPlacableModule(entity));
        // Has to be the same size as in GetCells, or the tile would be placed by other cells than
        // it covers.
        entity.AddModule(new EntityPlacementModule(rotatable: false, Park.NavRectSize()));
    }
}
