using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Agents.Paths;

/// <summary>Visitors can reach something now, or no longer.</summary>
public sealed class EntranceConnectionChangedMessage(object sender, IPathConnectorData connector, GameEntity entity) : MessageBase(sender)
{
    public IPathConnectorData Connector => connector;
    public GameEntity Entity => entity;
}
