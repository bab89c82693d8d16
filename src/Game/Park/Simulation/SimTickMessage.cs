using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>The life of the player's park has been reckoned: a minute, or all the time that he was away.</summary>
public sealed class SimTickMessage(object sender, ParkState parkState) : MessageBase(sender)
{
    public ParkState ParkState => parkState;
}
