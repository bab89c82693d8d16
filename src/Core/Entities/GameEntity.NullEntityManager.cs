/*
 * Answers queries with null or an empty sequence and ignores changes, so an entity without a
 * manager can be asked about its surroundings without a null check. GameEntity shares one instance
 * among its entities: its EntityManager setter puts that in place of null. Sharing works because
 * nothing is stored here, and a Dispose through one entity leaves it usable for the others.
 */
using Halvorn.Core.Cells;

namespace Halvorn.Core.Entities;

public sealed partial class GameEntity
{
    /// <summary>The empty world of an entity that belongs to no manager.</summary>
    public sealed class NullEntityManager : IEntityManager
    {
        public void AddEntity(GameEntity ent) { }
        public IEnumerable<GameEntity> GetEntitiesOfType(GameEntityType type) => [];
        public IEnumerable<GameEntity> GetEntitiesOfTypes(params GameEntityType[] types) => [];
        public GameEntity? GetGroundEntity(Cell cell) => null;
        public IEnumerable<GameEntity> GetNonGroundEntitiesAt(Cell cell, bool ignoreAgents) => [];
        public IEnumerable<GameEntity> GetLayerEntitiesAt(Cell cell, string layerName) => [];
        public IReadOnlyList<GameEntity> GetEntitiesAt(Cell cell) => [];
        public IEnumerable<GameEntity> GetNonGroundEntitiesAtOfTypes(Cell cell, params GameEntityType[] types) => [];
        /// <summary>
        /// Unlike SilentEntityManager, it doesn't dispose the entity: who removes an entity that
        /// has no manager must dispose it separately.
        /// </summary>
        public void RemoveEntity(GameEntity entity) { }
        public IEnumerable<GameEntity> GetEntitiesOfRendererLayer(string layer) => [];
        public IEnumerable<GameEntity> GetEntities() => [];
        public void AddEntities(IEnumerable<GameEntity> entities, string layer) { }
        public void RemoveEntities(IEnumerable<GameEntity> entities) { }
        public void RemoveAllEntities() { }
        public void AddStaticEntity(GameEntity entity) { }
        public void RemoveStaticEntity(GameEntity entity) { }
        public IEnumerable<GameEntity> GetStaticEntities() => [];
        public GameEntityType? GetGameEntityType(GameEntity entity) => null;
        public void Dispose() { }
    }
}
