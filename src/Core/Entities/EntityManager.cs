using Halvorn.Core.Messages;

namespace Halvorn.Core.Entities;

/// <summary>Holds the entities of the player's own park and tells everyone what joins and what is about to leave.</summary>
public sealed class EntityManager(IMessageBus messageBus) : SilentEntityManager(messageBus)
{
    private readonly IMessageBus messageBus = messageBus;

    public override void AddEntities(IEnumerable<GameEntity> entities, string layer)
    {
        var batch = Fixed(entities);
        base.AddEntities(batch, layer);
        messageBus.Publish(new EntitiesAddedMessage(this, batch, layer));
    }

    public override void RemoveEntities(IEnumerable<GameEntity> entities)
    {
        var batch = Fixed(entities);
        messageBus.Publish(new EntitiesRemovedMessage(this, batch));
        base.RemoveEntities(batch);
    }

    /// <summary>It may be a view of this very manager.</summary>
    private static GameEntity[] Fixed(IEnumerable<GameEntity> entities) => entities as GameEntity[] ?? [.. entities];
}
