using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>Three seconds have passed in the player's park.</summary>
public sealed class GameTickMessage(object sender) : MessageBase(sender);
