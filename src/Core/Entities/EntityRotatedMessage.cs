using Halvorn.Core.Cells;
using Halvorn.Core.Messages;

namespace Halvorn.Core.Entities;

/// <summary>An entity has turned. Copy the old cells to keep them: they are good until its next change.</summary>
public sealed class EntityRotatedMessage(object sender, GameEntity entity, IEnumerable<Cell> oldOccupiedCells) : MessageBase(sender)
{
    public GameEntity Entity => entity;
    public IEnumerable<Cell> OldOccupiedCells => oldOccupiedCells;
}
