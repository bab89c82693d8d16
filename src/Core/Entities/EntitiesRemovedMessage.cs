using Halvorn.Core.Messages;

namespace Halvorn.Core.Entities;

/// <summary>Entities are about to leave the park. They are still in it.</summary>
public sealed class EntitiesRemovedMessage(object sender, IEnumerable<GameEntity> entities) : MessageBase(sender)
{
    public IEnumerable<GameEntity> Entities => entities;
}
