using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Rendering;

namespace Halvorn.Fennic.Park.Factories;

/// <summary>Makes entities that stand for no template of the park, such as people. A kind adds the modules that it needs.</summary>
public abstract class DataEntityFactory<TData>(IMessageBus messageBus) : IGameObjectDefinitionRepository
{
    private readonly Dictionary<string, GameObjectDefinition> gameObjectDefinitions = [];

    protected IMessageBus MessageBus => messageBus;
    protected virtual string LayerName => SilentEntityManager.LAYER_GAME_OBJECT;

    public GameEntity CreateEntity(string id, TData data)
    {
        var entity = new GameEntity { Renderer = new MeshRenderModule(messageBus) { SpriteName = id, Layer = LayerName } };
        AddSpatial(entity, id);
        entity.AddModule(GetGameObjectDefinition(id));
        AddModules(entity, data);
        ModifyEntity(entity, data);
        return entity;
    }

    public virtual void ConditionallyAddGameObjectDefinition(string id, GameObjectDefinition definition) =>
        gameObjectDefinitions[id] = definition;

    public virtual GameObjectDefinition GetGameObjectDefinition(string id) => gameObjectDefinitions[id];

    /// <summary>The run is over.</summary>
    public virtual void DeInitialize() { }

    protected virtual void AddSpatial(GameEntity entity, string id)
    {
        entity.Spatial = new SpatialModule(entity);
        entity.Spatial.Init(0, 0, GetGameObjectDefinition(id).occupation.Clone());
    }

    protected virtual void AddModules(GameEntity entity, TData data) { }

    /// <summary>The last word on an entity that has all of its modules.</summary>
    protected virtual void ModifyEntity(GameEntity entity, TData data) { }
}
