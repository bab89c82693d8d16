using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Upgrades;

/// <summary>The player has paid for an upgrade, or for not waiting for it.</summary>
public sealed class UpgradeChangedMessage(object sender, GameEntity entity) : MessageBase(sender)
{
    public GameEntity Entity => entity;
}
