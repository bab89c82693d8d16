using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>Knows who works in the player's park, and how many it takes. It lets him hire people and keep them.</summary>
public interface IEmployeeManager
{
    /// <summary>The staff house; none if the park hasn't got one.</summary>
    GameEntity? EmployeeBuildingInstance { get; }

    /// <summary>Those that can be hired, in whichever park.</summary>
    TemplateRepository<VOEmployeeTeamTemplate> TeamTemplates { get; }

    /// <summary>Those of the player's own park, also if their contract has ended.</summary>
    IReadOnlyList<VOEmployeeTeam> EmployeeTeams { get; }

    /// <summary>The window that asks what is to become of contracts that end is open.</summary>
    bool ExtendWindowIsOpen { get; }

    /// <summary>Contracts that the player has seen there on their last day. He may have been in another park since.</summary>
    HashSet<(MongoId Team, long? End)> ToldOfLastDay { get; }

    /// <exception cref="InvalidOperationException">Nobody with this id works here.</exception>
    GameEntity GetEmployeeEntity(MongoId id);

    /// <summary>All professions.</summary>
    IReadOnlyList<VOEmployeeTemplate> GetTemplates();

    /// <summary>Those for which a team can be hired here.</summary>
    IEnumerable<VOEmployeeTemplate> GetTemplatesForPark();

    /// <summary>The teams that can be hired here.</summary>
    IEnumerable<VOEmployeeTeamTemplate> GetTeamTemplatesForPark();

    /// <summary>Everybody who has a place in the park.</summary>
    IEnumerable<IEmployee> GetEmployees();

    /// <summary>Who has done this kind of work since the player left, also if the contract has ended meanwhile.</summary>
    List<VOEmployee> GetWorkers(EmployeeType type, EpochTime absentSince);

    /// <summary>The team leaves the park, and its place in the staff house is free.</summary>
    void RemoveEmployee(VOEmployeeTeam team);

    /// <summary>Takes its people out of the park.</summary>
    void RemoveEmployeeEntities(VOEmployeeTeam team);

    VOEmployeeTeam? GetEmployeeTeamForSlot(VOEmployeeSlot slot);

    /// <summary>The first place that is open and that nobody has.</summary>
    VOEmployeeSlot? GetFreeEmployeeSlot();

    int GetFreeEmployeeSlotCount();

    /// <summary>All places that are open.</summary>
    int GetEmployeeSlotCount();

    VOEmployeeSlot? GetSlotForEmployee(VOEmployeeTeam team);

    /// <param name="randomPosition">Anywhere on the paths; otherwise they come out of the staff house.</param>
    /// <returns>The last one who has found a place.</returns>
    GameEntity? SpawnEmployeeTeam(VOEmployeeTeam team, bool randomPosition);

    /// <returns>None if there is no path to stand on.</returns>
    GameEntity? SpawnEmployee(VOEmployee employee, bool randomPosition);

    /// <summary>Adds to somebody's work log.</summary>
    void UpdateWorkLog(IEmployee employee, EmployeeWorkType workType, int collectedXP, int amount);

    /// <summary>Without a finished staff house, it leads to the building site or to the shop.</summary>
    void ShowEmployeeWindow();

    /// <summary>Lets the player choose a team and the length of its contract.</summary>
    /// <param name="slot">Its place; the first free one if that is open.</param>
    /// <param name="employeeTemplateId">Only teams of this profession.</param>
    void ShowHireEmployeeNotification(VOEmployeeSlot? slot, string? employeeTemplateId);

    /// <summary>Asks what is to become of contracts that end.</summary>
    void ShowEmployeeExtendWindow();

    /// <summary>Extends the contracts of several teams at once. The player has agreed to the price.</summary>
    void ExtendAllEmployeeContracts(IReadOnlyList<VOEmployeeTeam> teams, IBasePrice price, int days);

    int CalcRequiredGardenersCount();

    /// <returns>How many the bins need, and how many the litter that does not fit into them.</returns>
    (int ForBins, int ForLitter) CalcRequiredGarbagemenCount();

    int CalcRequiredZookeepersCount();

    int CalcRequiredDoctorsCount();
}
