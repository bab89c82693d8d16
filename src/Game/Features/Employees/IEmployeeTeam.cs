using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>People who were hired together.</summary>
public interface IEmployeeTeam
{
    /// <summary>When their contract ends.</summary>
    EpochTime? ContractTime { get; set; }

    List<VOEmployee> Employees { get; set; }

    /// <summary>What was hired.</summary>
    MongoId EmployeesTeamId { get; set; }

    MongoId Id { get; set; }
}
