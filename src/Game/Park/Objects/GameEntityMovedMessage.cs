using Halvorn.Core.Cells;
using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Park.Objects;

/// <summary>The player has moved something to another cell.</summary>
public sealed class GameEntityMovedMessage(object sender, GameEntity gameEntity, Cell old, Cell @new)
    : GameEntityMessage(sender, gameEntity)
{
    public Cell Old => old;
    public Cell New => @new;
}
