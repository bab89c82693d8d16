using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>Knows who works in the player's park, and how many it takes.</summary>
public interface IEmployeeManager
{
    /// <summary>Who has done this kind of work since the player left, also if the contract has ended meanwhile.</summary>
    List<VOEmployee> GetWorkers(EmployeeType type, EpochTime absentSince);

    /// <summary>Adds to somebody's work log.</summary>
    void UpdateWorkLog(VOEmployee employee, EmployeeWorkType workType, int collectedXP, int amount);

    int CalcRequiredGardenersCount();

    /// <returns>How many the bins need, and how many the litter that does not fit into them.</returns>
    (int ForBins, int ForLitter) CalcRequiredGarbagemenCount();

    int CalcRequiredZookeepersCount();

    int CalcRequiredDoctorsCount();

    /// <summary>Those of the player's own park, also if their contract has ended.</summary>
    IReadOnlyList<VOEmployeeTeam> EmployeeTeams { get; }

    /// <summary>Without a finished staff house, it leads to the building site or to the shop.</summary>
    void ShowEmployeeWindow();
}
