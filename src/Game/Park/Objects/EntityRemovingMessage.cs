using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Park.Objects;

/// <summary>The player takes something away; it is still in the park.</summary>
public sealed class EntityRemovingMessage(object sender, GameEntity entity, bool recalcPopularity) : MessageBase(sender)
{
    public GameEntity Entity => entity;
    public bool RecalcPopularity => recalcPopularity;
}
