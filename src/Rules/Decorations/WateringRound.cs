using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Simulation;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Rules.Decorations;

/// <summary>Gardeners water the plants while the player is away.</summary>
/// <param name="plants">Those of the park.</param>
/// <param name="gardeners">How many are at work.</param>
/// <param name="constants">The game's numbers by their names.</param>
/// <param name="count">Raises the player's statistics.</param>
public sealed class WateringRound(IReadOnlyList<IPlant> plants, int gardeners, Func<string, double> constants, Action<Tally[]> count)
{
    /// <summary>How many plants were thirsty and have got water.</summary>
    public int Watered { get; private set; }

    /// <param name="absentSeconds">How long the player was away.</param>
    /// <returns>What goes into the work logs.</returns>
    public IEnumerable<WorkShare> Walk(int absentSeconds)
    {
        var reached = Staffing.PlantsReached(plants.Count, gardeners, new StaffDemand(constants).Gardeners(plants.Count));
        var xp = 0;
        foreach (var plant in plants.InOrder().Take(reached).Where(static plant => plant.Thirsty))
        {
            plant.Water();
            xp += plant.WaterXp * NeedXp.Times(absentSeconds, plant.WaterDuration);
            Watered++;
        }
        if (Watered > 0) count(Tallies.PlantsWatered(Watered));
        return Staffing.Divide(EmployeeWorkType.Water, gardeners, xp, Watered);
    }
}
