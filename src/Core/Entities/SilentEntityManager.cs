/*
 * Keeps the entities in an EntityCollection, which finds them by type name, renderer layer and
 * occupied cell, and builds the narrower queries from those answers. Single adds and removals go
 * through the virtual range methods, so an override of those sees them too. Static entities lie in
 * a list of their own that only their own methods touch.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Messages;

namespace Halvorn.Core.Entities;

/// <summary>Holds the entities of a park that isn't the player's own: nobody hears of what joins or leaves it.</summary>
public class SilentEntityManager(IMessageBus messageBus) : IEntityManager
{
    public const string LAYER_GAME_OBJECT = "GameObject";
    public const string LAYER_GROUND = "Ground";
    public const string LAYER_PATH = "Path";
    public const string LAYER_AGENT = "Agent";

    private readonly EntityCollection entities = new(messageBus);
    private readonly List<GameEntity> staticEntities = [];

    /// <summary>
    /// The renderer must be set beforehand, since its layer is read here.
    /// </summary>
    public void AddEntity(GameEntity ent) => AddEntities([ent], ent.Renderer.Layer);

    public virtual void AddEntities(IEnumerable<GameEntity> entities, string layer)
    {
        foreach (var entity in entities)
        {
            // Setting the manager calls the entity's listeners at once. They can already query
            // this manager, but don't find their own entity in it yet.
            entity.EntityManager = this;
            this.entities.Add(entity);
        }
    }

    public void RemoveEntity(GameEntity entity) => RemoveEntities([entity]);

    public virtual void RemoveEntities(IEnumerable<GameEntity> entities)
    {
        foreach (var entity in entities)
        {
            // Goes first, while the entity still has its renderer, place and modules: Dispose
            // takes them away.
            this.entities.Remove(entity);
            // Dispose clears the modules before it resets the manager, so this is the line through
            // which listeners hear that the entity leaves.
            entity.EntityManager = null;
            entity.Dispose();
        }
    }

    public IEnumerable<GameEntity> GetEntities() => entities;
    public IEnumerable<GameEntity> GetEntitiesOfType(GameEntityType type) => entities.GetEntitiesOfTypeName(type);

    /// <summary>
    /// Collected at once, so later changes don't alter the result. A type given twice brings its
    /// entities twice.
    /// </summary>
    public IEnumerable<GameEntity> GetEntitiesOfTypes(params GameEntityType[] types) =>
        [.. types.SelectMany(entities.GetEntitiesOfTypeName)];

    public IEnumerable<GameEntity> GetEntitiesOfRendererLayer(string layer) => entities.GetEntitiesOfRendererLayer(layer);
    public IReadOnlyList<GameEntity> GetEntitiesAt(Cell cell) => entities.GetEntitiesOccupying(cell);

    /// <summary>
    /// Runs only when gone through, and fetches the cell's list anew each time.
    /// </summary>
    public IEnumerable<GameEntity> GetLayerEntitiesAt(Cell cell, string layerName)
    {
        var here = GetEntitiesAt(cell);
        for (var i = 0; i < here.Count; i++)
            if (here[i].Renderer.Layer == layerName) yield return here[i];
    }

    public IEnumerable<GameEntity> GetNonGroundEntitiesAt(Cell cell, bool ignoreAgents)
    {
        // Agents are therefore sought by anchor through their whole layer, which costs more the
        // more agents there are; ignoreAgents spares that.
        var objects = GetLayerEntitiesAt(cell, LAYER_GAME_OBJECT);
        // Agents walk on without their cells.
        return ignoreAgents ? objects : objects.Concat(GetEntitiesOfRendererLayer(LAYER_AGENT).Where(agent => agent.Spatial.Cell == cell));
    }

    /// <summary>
    /// An entity without a template name module never matches, nor does anything when no types are
    /// given.
    /// </summary>
    public IEnumerable<GameEntity> GetNonGroundEntitiesAtOfTypes(Cell cell, params GameEntityType[] types)
    {
        foreach (var entity in GetEntitiesAt(cell))
            if (entity.HasModule<ITemplateNameProviderModule>(out var module) && types.Contains(module.GameEntityType)) yield return entity;
    }

    public GameEntity? GetGroundEntity(Cell cell)
    {
        GameEntity? ground = null;
        var here = GetEntitiesAt(cell);
        for (var i = 0; i < here.Count; i++)
        {
            // A ground that covers (0,0) and (1,0) and is anchored at (0,0) is found for (0,0),
            // but not for (1,0).
            if (here[i].Renderer.Layer != LAYER_GROUND || here[i].Spatial.Cell != cell) continue;
            // The loop goes on after the first hit so that a second one is noticed.
            if (ground is not null) throw new InvalidOperationException($"More than one ground is anchored at {cell}.");
            ground = here[i];
        }
        return ground;
    }

    public GameEntityType? GetGameEntityType(GameEntity entity) => entities.GetTypeOfEntity(entity);

    /// <summary>
    /// Leaves the entity's EntityManager as it is, and the removal below doesn't dispose the
    /// entity.
    /// </summary>
    public void AddStaticEntity(GameEntity entity) => staticEntities.Add(entity);
    public void RemoveStaticEntity(GameEntity entity) => staticEntities.Remove(entity);
    public IEnumerable<GameEntity> GetStaticEntities() => staticEntities;

    public void Dispose() => entities.Dispose();
}
