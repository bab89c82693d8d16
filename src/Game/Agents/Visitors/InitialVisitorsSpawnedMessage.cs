using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>The visitors who were in the player's park before him stand on its paths.</summary>
public sealed class InitialVisitorsSpawnedMessage(object sender) : MessageBase(sender);
