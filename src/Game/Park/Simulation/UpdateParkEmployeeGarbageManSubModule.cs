using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Simulation;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>Visitors use the bins, and cleaners empty them and sweep up the rest.</summary>
public sealed class UpdateParkEmployeeGarbageManSubModule(IInstanceManager instances, IEmployeeManager employees, IStatistics statistics)
    : BaseUpdateParkEmployeeSubModule(instances, employees, statistics)
{
    /// <param name="litter">What was dropped, in hundredths of a piece.</param>
    /// <returns>How much of it is gone.</returns>
    public int Update(int litter)
    {
        var cleaners = EmployeeManager.GetEmployees(EmployeeType.Garbageman);
        var bins = Find<BuildingDataProvider>(GameEntityTypeZaz.BUILDINGS)
            .FindAll(static building => building.BuildingType == BuildingType.WASTE_BIN);
        var (forBins, forLitter) = EmployeeManager.CalcRequiredGarbagemenCount();
        var xp = (int)Const.Get("xp_per_collected_waste");

        var contents = bins.Select(static bin => bin.Data.CurrentWaste).ToArray();
        var caps = bins.Select(static bin => bin.Template.WasteCap).ToArray();
        var served = cleaners.Count == 0 ? 0 : Staffing.Share(bins.Count, cleaners.Count, forBins);
        var round = bins.Count == 0 ? default : Litter.FillBins(contents, caps, served, litter);
        foreach (var (bin, content) in bins.Zip(contents)) bin.Data.CurrentWaste = content;
        if (round.Emptied > 0) DistributeXpForWork(cleaners, round.Collected * xp, round.Emptied, EmployeeWorkType.Wastebin);

        var swept = cleaners.Count == 0 ? 0 : Staffing.Share(100, cleaners.Count, forLitter) * (litter - round.Handled) / 100;
        var pieces = swept / Litter.Piece;
        if (pieces > 0) DistributeXpForWork(cleaners, pieces * xp, pieces, EmployeeWorkType.Waste);
        if (round.Collected + pieces > 0) StatisticsManager.IncrementStat("waste_collected", round.Collected + pieces);
        return round.Handled + swept;
    }
}
