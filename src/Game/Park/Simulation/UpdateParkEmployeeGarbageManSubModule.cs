using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Waste.Bins;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Simulation;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>Visitors use the bins, and cleaners empty them and sweep up the rest.</summary>
public sealed class UpdateParkEmployeeGarbageManSubModule(
    IEntityManager entityManager, IEmployeeManager employeeManager, IStatistics statistics, EpochTime absentSince, Func<int> calculatedWaste)
    : BaseUpdateParkEmployeeSubModule(entityManager, employeeManager, statistics, absentSince)
{
    /// <summary>How much of what was dropped is gone, in hundredths of a piece.</summary>
    public int HandledSpawnedWasteAmount { get; private set; }

    protected override EmployeeType UpdatingEmployeeType => EmployeeType.Garbageman;

    protected override void UpdateEmployees(List<VOEmployee> employees, int absentSeconds)
    {
        var bins = Find<WasteBinModule>(GameEntityTypeZaz.BUILDINGS);
        var (forBins, forLitter) = EmployeeManager.CalcRequiredGarbagemenCount();
        var (litter, xp) = (calculatedWaste(), (int)Const.Get("xp_per_collected_waste"));

        var contents = bins.Select(static bin => bin.CurrentWaste).ToArray();
        var caps = bins.Select(static bin => bin.WasteCap).ToArray();
        var round = Litter.FillBins(contents, caps, Staffing.Share(bins.Count, employees.Count, forBins), litter);
        foreach (var (bin, content) in bins.Zip(contents)) bin.CurrentWaste = content;
        if (round.Emptied > 0) DistributeXpForWork(employees, round.Collected * xp, round.Emptied, EmployeeWorkType.Wastebin);

        var swept = Litter.Swept(litter - round.Handled, employees.Count, forLitter);
        var pieces = swept / Litter.Piece;
        if (pieces > 0) DistributeXpForWork(employees, pieces * xp, pieces, EmployeeWorkType.Waste);
        if (round.Collected + pieces > 0) StatisticsManager.Raise(Tallies.WasteCollected(round.Collected + pieces));
        HandledSpawnedWasteAmount = round.Handled + swept;
    }
}
