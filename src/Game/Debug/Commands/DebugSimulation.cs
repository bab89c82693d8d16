using Halvorn.Engine.Logging;

namespace Halvorn.Fennic.Debug.Commands;

/// <summary>Has game and server reckon the park from a chosen time, and writes down what has come of it.</summary>
public sealed class DebugSimulation(DebugSimulationContainer container) : AbstractDebugCommandHandler
{
    public override string CommandName => "debugSimulation";

    public override void ExecuteCommand() => container.DebugSimulation();

    public override void AddTransferData(Dictionary<string, object?> data)
    {
        container.AddData(data);
        data.Add("debug_new_sim_update", container.DebugDateTime);
        Log.Warning($"""
            [DebugSimulation] Data:
            AbsentSeconds : {data["absent_seconds"]}
            Visitors : {data["visitors"]}
            SpawnedWaste : {data["spawned_waste"]}
            WasteToDistribute : {data["total_waste_to_distribute"]}
            WateredPlants: {data["total_watered_plants"]}
            SimUpdate : {data["new_sim_update"]}
            """);
    }
}
