using Halvorn.Core.Service;
using Halvorn.Fennic.Park.Simulation;

namespace Halvorn.Fennic.Debug.Commands;

/// <summary>Reckons a park from a time that a tester has chosen. It isn't sent by itself: <see cref="DebugSimulation"/> does that.</summary>
public sealed class DebugSimulationContainer(ParkState parkState, DateTime debugDateTime) : UpdateParkSimulationCommand(parkState)
{
    private readonly ParkState reckoned = parkState;

    public DateTime DebugDateTime => debugDateTime;

    public void DebugSimulation()
    {
        ExecuteCommand();
        ServiceLocator.GetService<ParkSimulator>().Advance(reckoned);
    }

    public void AddData(Dictionary<string, object?> data) => AddTransferData(data);
}
