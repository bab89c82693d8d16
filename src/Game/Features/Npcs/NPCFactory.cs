/*
 * Builds the entity of a guest: his data provider, and the modules that show, move and place him.
 * NPCManager calls for it through the factory manager when it spawns somebody, and this class asks
 * that manager in turn for a provider it already holds. In the player's own park the entity so
 * takes over the provider that lives on between parks, while a guest in a foreign park gets a
 * fresh one.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Behaviours;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>Makes guests. One of the player's has the same <see cref="NPCDataProvider"/> in whichever park he appears.</summary>
public sealed class NPCFactory(IMessageBus messageBus, ISoundManager soundManager, IInstanceManager instances)
    : GenericFactory<VONPCTemplate, NPCData>(messageBus, soundManager)
{
    protected override ConstructionCategory? Category => ConstructionCategory.NPC;

    protected override string LayerName => SilentEntityManager.LAYER_AGENT;

    private static INPCManager Guests => ServiceLocator.GetService<INPCManager>();

    /// <summary>
    /// A known provider is handed back as it is, and the entity and template passed in go unused.
    /// NPCManager.AddNPC then finds it in its list and announces no new guest.
    /// </summary>
    protected override ParkObjectDataProvider CreateDataProvider(GameEntity entity, VONPCTemplate template, NPCData data) =>
        InOwnPark && Guests.GetDataProviderById(data.Id) is { } known ? known : new NPCDataProvider(entity, template, data);

    protected override void AddModules(GameEntity entity, VONPCTemplate template, NPCData data, GameObjectDefinition definition)
    {
        base.AddModules(entity, template, data, definition);
        // Figure and pin sizes follow the kind of park being shown, so they are read anew for each
        // entity.
        var kind = instances.Current.ParkManager.ShownType;
        entity.AddModule(new PinModule(MessageBus, instances, PinPosition.Transform, kind.FigureSize()));
        entity.AddModule(new VisitorMotionModule(kind.VisitorScale()));
        entity.AddModule(new AnimationModule());
        entity.AddModule(new PlacementRepositionModule(entity));
        entity.AddModule(new AttentionModule("select"));
        // Special guests, and those in a foreign park, get no modules for being placed by the
        // player.
        if (InOwnPark && !template.SpecialNPC)
        {
            entity.AddModule(new NPCPlaceableModule(entity, Guests));
            entity.AddModule(new EntityPlacementModule(rotatable: false));
        }
        entity.AddModule(new AgentModule(new StayOnPathBehaviour(Paths), new StrollBehaviour(Paths)));
    }
}
