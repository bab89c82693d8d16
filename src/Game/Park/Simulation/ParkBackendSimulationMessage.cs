using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>The server has told its news, as it does each minute.</summary>
public sealed class ParkBackendSimulationMessage(object sender, ParkSimulationResponse simulation) : MessageBase(sender)
{
    public ParkSimulationResponse Simulation => simulation;
}
