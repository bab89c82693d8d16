/*
 * Builds entities from an id alone, where the id serves both as the sprite name and as the key of
 * the definition. Definitions have to be registered first, as CreateEntity looks its own up before
 * it makes anything.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Rendering;

namespace Halvorn.Fennic.Park.Factories;

/// <summary>Makes bare entities for games: a model on some cells, of which the server knows nothing.</summary>
public sealed class SimpleEntityFactory(IMessageBus messageBus) : IGameObjectDefinitionRepository
{
    private readonly Dictionary<string, GameObjectDefinition> gameObjectDefinitions = [];

    public GameEntity CreateEntity(string id, string layerName)
    {
        var definition = GetGameObjectDefinition(id);
        var entity = new GameEntity { Renderer = new MeshRenderModule(messageBus) { SpriteName = id, Layer = layerName } };
        entity.Spatial = new SpatialModule(entity);
        // The entity gets a clone of the cells, while the definition added below is the registered
        // object itself.
        entity.Spatial.Init(0, 0, definition.occupation.Clone());
        entity.CurrentState = GameEntityState.Default;
        entity.AddModule(definition);
        return entity;
    }

    public void ConditionallyAddGameObjectDefinition(string id, GameObjectDefinition definition) => gameObjectDefinitions[id] = definition;

    /// <summary>
    /// Throws for an id that was never registered.
    /// </summary>
    public GameObjectDefinition GetGameObjectDefinition(string id) => gameObjectDefinitions[id];
}
