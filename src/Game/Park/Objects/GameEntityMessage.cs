using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Park.Objects;

/// <summary>Something has happened to a thing in the player's park.</summary>
public abstract class GameEntityMessage(object sender, GameEntity gameEntity) : MessageBase(sender)
{
    public GameEntity GameEntity => gameEntity;
}
