using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Upgrades;

/// <summary>The builders have begun to upgrade something.</summary>
public sealed class UpgradeStartedMessage(object sender, GameEntity entity) : MessageBase(sender)
{
    public GameEntity Entity => entity;
}
