/*
 * Runs the steps of one refresh over the time since the last one and writes the outcome into the
 * ParkState that the simulator hands in and passes on to its listeners. The constructor only wires
 * the steps together; ExecuteCommand runs them, AddTransferData reports their figures, and
 * ActionDone publishes the server's answer on the bus.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Simulation;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>Reckons what has happened in the player's park since the last time, and asks the server for news.</summary>
public class UpdateParkSimulationCommand : AbstractCommand, IUnasked
{
    private readonly ParkState parkState;
    private readonly UpdateParkVisitorsSubModule visitors;
    private readonly UpdateParkWasteSubModule waste;
    private readonly UpdateParkShopsSubModule shops = new();
    private readonly UpdateParkEmployeeGarbageManSubModule garbageMen;
    private readonly UpdateParkEmployeeGardenerSubModule gardeners;

    /// <summary>In this order: later ones read what earlier ones have found.</summary>
    private readonly BaseUpdateParkSubModule[] subModules;

    private int absentSeconds;

    public UpdateParkSimulationCommand(ParkState parkState)
    {
        (this.parkState, BatchCategory) = (parkState, BatchType.Instant);
        var park = ServiceLocator.GetService<IInstanceManager>().Own.EntityManager;
        var (staff, statistics) = (ServiceLocator.GetService<IEmployeeManager>(), ServiceLocator.GetService<IStatistics>());
        // Taken before ExecuteCommand puts a new time in its place: the staff's steps need the
        // beginning of the absence.
        var since = parkState.LastSimUpdate;
        visitors = new(ServiceLocator.GetService<IVisitorManager>());
        // Passed as a function, since the visitors are counted only when their step runs; a plain
        // value would be 0 here.
        waste = new(() => visitors.CurrentVisitors);
        garbageMen = new(park, staff, statistics, since, visitors, () => waste.CalculatedWaste);
        gardeners = new(park, staff, statistics, since);
        subModules =
        [
            visitors, waste, shops, garbageMen, gardeners,
            new UpdateParkEmployeeZookeeperSubModule(park, staff, statistics, since),
            new UpdateParkEmployeeVeterinarianSubModule(park, staff, statistics, since),
        ];
    }

    public override string CommandName => "updateParkSimulation";

    public override void ActionDone(ExecutionBatchResult result)
    {
        // An answer without data brings no news, so no message goes out.
        if (result.Data is null) return;
        var news = result.Data.Read<ParkSimulationResponse>()!;
        if (news.DayChanged) ServiceLocator.GetService<IStatistics>().Raise(Tallies.DayPlayed());
        Bus.Publish(new ParkBackendSimulationMessage(this, news));
    }

    protected override void ExecuteCommand()
    {
        var (before, now) = (parkState.LastSimUpdate.ToLong(), EpochTime.NOW().ToLong());
        absentSeconds = Absence.Seconds(now - before);
        foreach (var subModule in subModules) subModule.Update(absentSeconds);
        parkState.WasOffline = Absence.WasAway(absentSeconds);
        parkState.LastSimTick = 0;
        // What the cleaners handled comes off, but never below none: 500 dropped and 320 handled
        // leave 180, while 300 and 320 leave 0.
        parkState.ParkStateData = new(
            shops.TicketOfficeIncrease, shops.BaseShopIncrease, waste.WasteIncrease,
            WasteToSpawn: Math.Max(0, waste.CalculatedWaste - garbageMen.HandledSpawnedWasteAmount));
        // The next span begins where ReckonedUntil puts it, which is reckoned from both ends and
        // not simply taken as now.
        parkState.LastSimUpdate = new(Absence.ReckonedUntil(before, now));
    }

    /// <summary>
    /// Must come after ExecuteCommand: before the first reckoning ParkStateData is null, and the
    /// steps' figures are still 0. The time sent is the new one, already moved on.
    /// </summary>
    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("absent_seconds", absentSeconds);
        data.Add("just_entered", parkState.JustEntered);
        data.Add("visitors", visitors.CurrentVisitors);
        data.Add("spawned_waste", parkState.ParkStateData!.WasteToSpawn);
        data.Add("total_waste_to_distribute", waste.CalculatedWaste);
        data.Add("total_watered_plants", gardeners.WateredPlants);
        data.Add("new_sim_update", parkState.LastSimUpdate.DateTime);
    }
}
