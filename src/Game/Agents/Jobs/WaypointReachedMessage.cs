using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Somebody has come to a named point of his way.</summary>
public sealed class WaypointReachedMessage(object sender, GameEntity entity, string waypointIdentifier) : MessageBase(sender)
{
    public GameEntity Entity => entity;
    public string WaypointIdentifier => waypointIdentifier;
}
