using Halvorn.Core.Service;
using Halvorn.Core.WebServices;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Simulation;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>Reckons what has happened in the player's park since the last time, and asks the server for news.</summary>
public sealed class UpdateParkSimulationCommand : AbstractCommand
{
    private readonly ParkState parkState;
    private int absentSeconds, currentVisitors, calculatedWaste, wateredPlants;

    public UpdateParkSimulationCommand(ParkState parkState) => (this.parkState, BatchCategory) = (parkState, BatchType.Instant);

    public override string CommandName => "updateParkSimulation";

    public override void ActionDone(ExecutionBatchResult result)
    {
        if (result.Data is null) return;
        var news = RemoteServices.Converter.DeserializeObject<ParkSimulationResponse>(result.Data.ToString(Formatting.None))!;
        if (news.DayChanged) ServiceLocator.GetService<IStatistics>().IncrementStat("days_played");
        Bus.Publish(new ParkBackendSimulationMessage(this, news));
    }

    protected override void ExecuteCommand()
    {
        absentSeconds = Absence.Seconds(EpochTime.NOW() - parkState.LastSimUpdate);
        parkState.WasOffline = Absence.WasAway(absentSeconds);
        parkState.LastSimTick = 0;
        if (absentSeconds > 0) currentVisitors = ServiceLocator.GetService<IVisitorManager>().CalcMaxVisitors();

        var litter = Const.Get("waste_per_minute_per_visitor");
        calculatedWaste = Litter.Dropped(litter, absentSeconds, currentVisitors);
        var handledWaste = 0;
        if (parkState.WasOffline)
        {
            handledWaste = ServiceLocator.BuildInstance<UpdateParkEmployeeGarbageManSubModule>().Update(calculatedWaste);
            wateredPlants = ServiceLocator.BuildInstance<UpdateParkEmployeeGardenerSubModule>().Update(absentSeconds);
            ServiceLocator.BuildInstance<UpdateParkNeedEmployeeSubModule>().Update(absentSeconds);
        }
        parkState.ParkStateData = new(
            TicketOfficeIncreasePerVisitor: Const.Get("office_money_per_second_per_visitor") * absentSeconds,
            BasePurchaseIncreasePerVisitor: absentSeconds,
            WasteIncreasePerVisitor: absentSeconds > 0 && !parkState.WasOffline ? litter : 0,
            WasteToSpawn: Math.Max(0, calculatedWaste - handledWaste));
        parkState.LastSimUpdate = EpochTime.NOW();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("absent_seconds", absentSeconds);
        data.Add("visitors", currentVisitors);
        data.Add("spawned_waste", parkState.ParkStateData!.WasteToSpawn);
        data.Add("total_waste_to_distribute", calculatedWaste);
        data.Add("total_watered_plants", wateredPlants);
        data.Add("new_sim_update", parkState.LastSimUpdate.DateTime);
    }
}
