using Halvorn.Core.Messages;

namespace Halvorn.Core.Entities;

/// <summary>An entity looks otherwise: its render module is in another state.</summary>
public sealed class EntityStateChangedMessage(object sender, GameEntity entity) : MessageBase(sender)
{
    public GameEntity Entity => entity;
}
