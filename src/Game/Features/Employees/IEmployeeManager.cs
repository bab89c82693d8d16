namespace Halvorn.Fennic.Features.Employees;

/// <summary>Knows who works in the player's park, and how many it takes.</summary>
public interface IEmployeeManager
{
    /// <summary>Who does this kind of work.</summary>
    List<VOEmployee> GetEmployees(EmployeeType type);

    /// <summary>Adds to somebody's work log.</summary>
    void UpdateWorkLog(VOEmployee employee, EmployeeWorkType workType, int collectedXP, int amount);

    int CalcRequiredGardenersCount();

    /// <returns>How many the bins need, and how many the litter that does not fit into them.</returns>
    (int ForBins, int ForLitter) CalcRequiredGarbagemenCount();

    int CalcRequiredZookeepersCount();

    int CalcRequiredDoctorsCount();
}
