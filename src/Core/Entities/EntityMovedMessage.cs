using Halvorn.Core.Cells;
using Halvorn.Core.Messages;

namespace Halvorn.Core.Entities;

/// <summary>An entity has another anchor. Copy the old cells to keep them: they are good until its next change.</summary>
public sealed class EntityMovedMessage(object sender, GameEntity entity, Cell old, Cell @new, IEnumerable<Cell> oldOccupiedCells)
    : MessageBase(sender)
{
    public GameEntity Entity => entity;
    public Cell Old => old;
    public Cell New => @new;
    public IEnumerable<Cell> OldOccupiedCells => oldOccupiedCells;
}
