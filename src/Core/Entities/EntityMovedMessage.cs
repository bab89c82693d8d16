using Halvorn.Core.Cells;
using Halvorn.Core.Messages;

namespace Halvorn.Core.Entities;

/// <summary>An entity has another anchor. Who walks tells each step with the same message: copy what you want to keep.</summary>
public sealed class EntityMovedMessage(object sender, GameEntity entity, Cell old, Cell @new, IEnumerable<Cell> oldOccupiedCells)
    : MessageBase(sender)
{
    public GameEntity Entity => entity;
    public Cell Old { get; internal set; } = old;
    public Cell New { get; internal set; } = @new;
    public IEnumerable<Cell> OldOccupiedCells { get; internal set; } = oldOccupiedCells;
}
