using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.Interaction;

/// <summary>The player has clicked an entity.</summary>
public sealed class GameEntityClickedMessage(object sender, GameEntity entity) : MessageBase(sender)
{
    public GameEntity Entity => entity;
}
