using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Agents.Behaviours;

/// <summary>Somebody has begun to run away, or has calmed down.</summary>
public sealed class EntityFleeingChangedMessage(object sender, GameEntity entity, bool fleeing) : MessageBase(sender)
{
    public GameEntity Entity => entity;
    public bool Fleeing => fleeing;
}
