using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Waste;

namespace Halvorn.Fennic.Features.Employees.Work;

/// <summary>Marks a cleaner of the player's own park.</summary>
public sealed class GarbageManModule(VOEmployee employee) : IGameEntityModule
{
    public GameEntity Owner { get; set; } = null!;

    /// <summary>Lets him alone pick up what he can of the litter of an absence.</summary>
    /// <param name="absentSeconds">How long it was.</param>
    /// <param name="wasteToSpawn">In hundredths of a piece.</param>
    /// <returns>What is left of it.</returns>
    public int SimulateWork(int absentSeconds, int wasteToSpawn)
    {
        if (wasteToSpawn <= 0) return 0;

        var collectable = (int)(Const.Get("simulation_collect_waste_per_minute") * (absentSeconds / 60));
        var pieces = Math.Min(collectable, wasteToSpawn) / Litter.Piece;
        ServiceLocator.GetService<IEmployeeManager>()
            .UpdateWorkLog(employee, EmployeeWorkType.Waste, Litter.Xp(pieces, Const.Number), pieces);
        return wasteToSpawn - pieces * Litter.Piece;
    }
}
