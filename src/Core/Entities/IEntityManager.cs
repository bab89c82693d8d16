using Halvorn.Core.Cells;

namespace Halvorn.Core.Entities;

/// <summary>
/// Holds the entities of a park and finds them by place, kind and layer. What it answers are live views: copy one before you change
/// the park while you go through it.
/// </summary>
public interface IEntityManager : IDisposable
{
    void AddEntity(GameEntity ent);

    IEnumerable<GameEntity> GetEntitiesOfType(GameEntityType type);

    /// <summary>Type after type, as a new list.</summary>
    IEnumerable<GameEntity> GetEntitiesOfTypes(params GameEntityType[] types);

    /// <summary>The ground that is anchored at this cell.</summary>
    GameEntity? GetGroundEntity(Cell cell);

    /// <summary>The placed objects that cover this cell, then the agents whose anchor it is.</summary>
    IEnumerable<GameEntity> GetNonGroundEntitiesAt(Cell cell, bool ignoreAgents);

    IEnumerable<GameEntity> GetLayerEntitiesAt(Cell cell, string layerName);

    /// <summary>Everything that covers this cell.</summary>
    IReadOnlyList<GameEntity> GetEntitiesAt(Cell cell);

    IEnumerable<GameEntity> GetNonGroundEntitiesAtOfTypes(Cell cell, params GameEntityType[] types);

    /// <summary>Takes the entity out and disposes it.</summary>
    void RemoveEntity(GameEntity entity);

    IEnumerable<GameEntity> GetEntitiesOfRendererLayer(string layer);

    IEnumerable<GameEntity> GetEntities();

    void AddEntities(IEnumerable<GameEntity> entities, string layer);

    void RemoveEntities(IEnumerable<GameEntity> entities);

    /// <summary>Keeps an entity that no other query finds.</summary>
    void AddStaticEntity(GameEntity entity);

    void RemoveStaticEntity(GameEntity entity);

    IEnumerable<GameEntity> GetStaticEntities();

    GameEntityType? GetGameEntityType(GameEntity entity);
}
